// The rows of the app settings that keep a state of their own.
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { useHomeId } from '#/core/account/session';
import { disconnectLocalSocket, startGetHostIp, stopGetHostIp, useLocalConnectStatus } from '#/core/channel/local';
import {
  setHostControlStatus,
  setRecommendMode,
  setRoomOrderType,
  useHostControlStatus,
  useRecommendMode,
  useRoomOrderType,
} from '#/core/storage/settings';
import { changeLanguage, languageArr, languageStrArr, useLanguageChoice } from '#/locales/language';
import { textNow, useText, type TextKey } from '#/locales/text';
import { getThemeMode, saveThemeMode, type ThemeMode } from '#/platform/theme';
import { makeStyles, useTheme } from '#/theme/theme';

const themeModes: [ThemeMode, TextKey][] = [
  ['1', 'light_mode'],
  ['2', 'dark_mode'],
  ['3', 'follow_system'],
];

export function ThemeRow() {
  const t = useText();
  const [mode, setMode] = useState<ThemeMode>('3');
  useEffect(() => void getThemeMode().then(setMode), []);
  const options = themeModes.map(([value, name]) => ({ value, label: t(name) }));

  async function ask() {
    const chosen = await choose(t('dark_light_mode'), options);
    if (!chosen) return;
    setMode(chosen);
    saveThemeMode(chosen);
  }

  return <ListSettingItem title={t('dark_light_mode')} value={options.find(({ value }) => value === mode)?.label} onPress={ask} />;
}

export function LanguageRow() {
  const t = useText();
  const choice = useLanguageChoice();
  const options = languageStrArr.map((value, index) => ({ value, label: languageArr[index] ?? t('follow_system') }));
  // A code may have been stored with its region: "de-DE".
  const current = options.find(({ value }) => value === choice) ?? options.find(({ value }) => choice.startsWith(`${value}-`));

  async function ask() {
    const chosen = await choose(t('multi_language'), options);
    if (chosen && (await changeLanguage(chosen))) toast(textNow('operation_success'));
  }

  return <ListSettingItem title={t('multi_language')} value={current?.label} onPress={ask} />;
}

export function LocalControlRow() {
  const t = useText();
  const homeId = useHomeId();
  const value = useHostControlStatus(homeId);
  const isConnected = useLocalConnectStatus();

  function onChange(on: boolean) {
    if (!homeId) return;
    disconnectLocalSocket();
    setHostControlStatus(homeId, on);
    if (on) startGetHostIp();
    else stopGetHostIp();
  }

  return (
    <ListSettingItem title={`${t('local_control')} (${t(isConnected ? 'connected' : 'not_connected')})`} toggle={{ value, onChange }} />
  );
}

/** Which of a room page's two tabs comes first. */
export function RoomOrderRow() {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const scenesFirst = useRoomOrderType() === '2';
  return (
    <ListSettingItem title={t('room_scene_device_switch')}>
      <Text style={styles.tab}>{t(scenesFirst ? 'scene_list' : 'device_list')}</Text>
      <Press aria-label={t('room_scene_device_switch')} style={styles.swap} onPress={() => setRoomOrderType(scenesFirst ? '1' : '2')}>
        <AppIcon name="common_swap" size={size(40)} color={theme.logo} />
      </Press>
      <Text style={styles.tab}>{t(scenesFirst ? 'device_list' : 'scene_list')}</Text>
    </ListSettingItem>
  );
}

export function RecommendRow() {
  const t = useText();
  const value = useRecommendMode() === '1';
  return <ListSettingItem title={t('combined_home_recommend')} toggle={{ value, onChange: (on) => setRecommendMode(on ? '1' : '0') }} />;
}

const useStyles = makeStyles((theme, size) => ({
  tab: { fontSize: size(28), color: theme.listTextRight },
  swap: { width: size(88), height: size(88), marginHorizontal: -size(12), alignItems: 'center', justifyContent: 'center' },
}));
