import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { checkParseInt } from '#/core/format/check';
import { useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import type { lockPage } from '#/device/lock';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { Battery } from '../../tile/corner';
import { useOpened } from '../kit/ModeControl';
import { colors } from './colors';
import { TemporaryPassword } from './TemporaryPassword';

type Props = {
  page: ReturnType<typeof lockPage>;
  showsSettings: boolean;
  /** Without it, both. */
  part?: 'readings' | 'keys';
};

/** Whether it can be reached, or the link to the phone, and the batteries; at the end the temporary password and the lock's settings. */
export function TopRow({ page: { link, temporary, isDsm }, showsSettings, part }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const device = usePageDevice();
  const deviceId = device.uuid;
  const values = useDeviceFunValMap(deviceId);
  const reach = device.online === false ? 'offline' : link;
  const [password, showPassword] = useOpened();
  const title = `${device.name ?? t('door_lock')}-${t('user_setting')}`;

  function battery(funNo: FunKey) {
    const level = checkParseInt(values[funNo]);
    const color = level > 20 ? theme.logo : level > 10 ? theme.lowCharge : theme.emptyCharge;
    return checkHasFun(device, funNo) ? <Battery key={funNo} level={level} color={color} style={styles.reading} /> : null;
  }

  return (
    <View style={styles.row}>
      {reach && part !== 'keys' ? <Text style={[styles.link, styles.reading]}>{t(reach)}</Text> : null}
      {part === 'keys' ? null : (['power', 'power_two'] as const).map(battery)}
      <View style={styles.space} />
      {temporary && part !== 'readings' ? (
        <>
          <Key glyph="lock_secret" label={t('开门密码')} onPress={showPassword} />
          <TemporaryPassword kind={temporary} {...password} />
        </>
      ) : null}
      {showsSettings && part !== 'readings' ? (
        <Key glyph="door_lock_setting" label={t('user_setting')} onPress={() => goTo('GateLockConfigScreen', { deviceId, title, isDsm })} />
      ) : null}
    </View>
  );
}

function Key({ glyph, label, onPress }: { glyph: GlyphName; label: string; onPress: () => void }) {
  const { theme, size } = useTheme();
  return (
    <Press aria-label={label} style={useStyles().key} onPress={() => onPress()}>
      <AppIcon name={glyph} size={size(44)} color={theme.subTitleTextColor} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { alignSelf: 'stretch', height: size(88), paddingLeft: size(28), paddingRight: size(6), flexDirection: 'row', alignItems: 'center' },
  link: { flexShrink: 1, fontSize: size(22), color: theme.listTextSub },
  reading: { marginRight: size(20) },
  space: { flex: 1 },
  key: { width: size(88), height: size(88), alignItems: 'center', justifyContent: 'center' },
}));
