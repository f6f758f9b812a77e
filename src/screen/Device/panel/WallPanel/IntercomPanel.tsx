import { useEffect, useEffectEvent, useRef } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { systemAlert } from '#/common/overlay/confirm';
import { adminOnly } from '#/core/home/rights';
import { getKeySettings } from '#/core/lan/intercom/operations';
import type { IntercomKey } from '#/core/lan/intercom/records';
import { logInToIntercom, intercomAddress } from '#/core/lan/intercom/session';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { changeKey, usePanelWork } from '../../setting/Intercom/panelLists';
import { headingRow } from '../../setting/kit/rows';
import { IntercomFace } from './IntercomFace';
import { KeysNotLoaded } from './KeysNotLoaded';

const DEVICES = 0;
const SCENES = 1;
const ROOMS = 2;

const isBound = ({ id, name, type }: IntercomKey) => !!id && !!name && Number(type || 0) !== -1;

/** A panel with four keys and a knob, which keeps its bindings itself. */
export default function IntercomPanel() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const work = usePanelWork();
  const { uuid: deviceId, properties } = usePageDevice();
  const session = useLoad((options) => logInToIntercom(deviceId, options), [deviceId]);
  useOnChange(properties && [properties.ip, properties.login_name, properties.login_pwd].join('\n'), session.reload);
  const panel = useLoad(
    async (options) => (session.data ? getKeySettings(await intercomAddress(deviceId, options), options) : undefined),
    [deviceId, session.data],
    { shows: 'intercom' },
  );
  const { functionList: keys = [], deviceList, sceneList } = panel.data ?? {};
  const waits = session.loading || panel.loading;
  const failed = session.failed || panel.failed;

  async function bind(selectedIndex: number) {
    const type = await choose(t('combined_bind_type'), [
      { label: t('device'), value: DEVICES },
      { label: t('scene'), value: SCENES },
    ]);
    if (type === undefined) return;
    goTo('SelectBind', { deviceId, selectedIndex, type, title: t(type === SCENES ? 'combined_bind_scene' : 'combined_bind_device') });
  }

  async function unbind(selectedIndex: number) {
    if (!(await systemAlert({ title: t('unbind'), content: t('to_unbind_device'), okText: t('ok1') }))) return;
    work(() => changeKey(deviceId, selectedIndex, { id: '', name: '', type: '' }));
  }

  const manage = (type: number, title: string) => () => goTo('Manage', { deviceId, type, title });

  const keyGroup = (key: IntercomKey, place: number) => {
    const selectedIndex = Number(key.selectedIndex);
    const row = isBound(key) ? (
      <View key="bound" style={styles.row}>
        <Text numberOfLines={2} style={styles.name}>
          {key.name}
        </Text>
        <Press aria-label={`${t('unbind')}: ${key.name}`} hitSlop={size(20)} onPress={adminOnly(() => unbind(selectedIndex))}>
          <Text style={styles.unbind}>{t('unbind')}</Text>
        </Press>
      </View>
    ) : (
      <Press key="add" style={styles.add} onPress={adminOnly(() => bind(selectedIndex))}>
        <AppIcon name="common_add_new" size={size(32)} color={theme.logo} />
        <Text style={styles.addText}>{t('combined_add_bind')}</Text>
      </Press>
    );
    return {
      title: place === 0 ? t('combined_button_bind') : undefined,
      rows: [headingRow(t('button_number', { number: selectedIndex + 1 })), row],
    };
  };

  const bound = [0, 1, 2, 3].map((index) => keys.some((key) => Number(key.selectedIndex) === index && isBound(key)));
  return (
    <SettingList
      onLeft={2}
      groups={[
        <IntercomFace key="face" bound={bound} />,
        {
          title: t('combined_device_manage'),
          rows: [
            {
              title: t('device_list'),
              value: deviceList && String(deviceList.length),
              onPress: manage(DEVICES, t('combined_manage_device')),
            },
            { title: t('scene_list'), value: sceneList && String(sceneList.length), onPress: manage(SCENES, t('combined_manage_scene')) },
            { title: t('room_list'), onPress: manage(ROOMS, t('combined_manage_room')) },
          ],
        },
        ...keys.map(keyGroup),
        !panel.data && (waits || failed) ? (
          <KeysNotLoaded key="none" loading={waits} reload={session.data ? panel.reload : session.reload} />
        ) : null,
      ]}
    />
  );
}

/** Calls `act` when a known text has changed, such as the panel's address in its settings. */
function useOnChange(text: string | undefined, act: () => void) {
  const known = useRef(text);
  const onChange = useEffectEvent(act);
  useEffect(() => {
    if (known.current !== undefined && text !== undefined && known.current !== text) onChange();
    known.current = text ?? known.current;
  }, [text]);
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(100), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(26) },
  name: { flex: 1, fontSize: size(28), color: theme.listTextMain },
  unbind: { fontSize: size(26), color: theme.listTextRight },
  add: { minHeight: size(100), flexDirection: 'row', alignItems: 'center', gap: size(10) },
  addText: { flexShrink: 1, fontSize: size(26), color: theme.musicTabSelectText },
}));
