import { Text } from 'react-native';
import type { GlyphName } from '#/common/display/AppIcon';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap } from '#/core/home/values';
import { securityCommand, securityState } from '#/device/security';
import { useText, type TextKey } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme, type ColorName } from '#/theme/theme';
import { colors } from './colors';
import { useStill } from './context';
import { TileGlyph, TileWords } from './Face';
import { Tile } from './Tile';
import { PictureButton, PowerButton } from './TileButtons';
import { useSecurity, useSyncedTime } from './useSecurity';

const faces = {
  alarming: ['list_block_security_alert', 'alarming', 'call_police'],
  arming: ['list_block_security_countdown', 'arming', 'combined_start_security'],
  disarmed: ['list_block_security_cancel', undefined, 'disarm'],
  away: ['list_block_security', 'armed', 'out_security'],
  home: ['list_block_security', 'armed', 'stay_safe_at_home'],
} satisfies Record<string, [GlyphName, ColorName<typeof colors> | undefined, TextKey]>;

/** The home's alarm: one button arms, disarms and silences it. */
export function SecurityUnit({ device }: { device: DeviceRecord }) {
  const t = useText();
  const styles = useStyles();
  const { theme, scheme } = useTheme(colors);
  const deviceId = device.uuid;
  const { state, left } = useSecurity(deviceId);
  const { phase, mode, alarming } = state;
  const calmFace = phase === 'armed' ? (mode ?? 'away') : phase;
  const [glyph, colorName, tip] = faces[alarming ? 'alarming' : calmFace];
  const color = colorName && theme[colorName];

  const isArming = phase === 'arming';
  useSyncedTime(deviceId, { isArming, still: useStill() });

  const press = () => applyWrites(deviceId, securityCommand(securityState(getDeviceFunValMap(deviceId), phase)));
  const key = alarming ? (
    <PictureButton label={t('disarm_alarm')} picture="deviceunit/alarm" style={styles.silence} onPress={press} />
  ) : (
    <PowerButton shape="square" label={device.name} on={!!mode} onPress={press} />
  );
  return (
    <Tile device={device} shape="square" alarming={alarming} halo={{ color: color ?? theme.armed, strength: color ? 1 : 0 }} buttons={key}>
      <TileGlyph device={device} shape="square" alarming={alarming} name={glyph} color={color} />
      {isArming && left !== undefined ? (
        <Text role="timer" allowFontScaling={false} style={styles.left}>
          {left}
        </Text>
      ) : null}
      <TileWords device={device} shape="square" alarming={alarming} info={t(tip)} awake={alarming || !!mode || scheme === 'light'} />
    </Tile>
  );
}

const useStyles = makeStyles((theme, size) => ({
  silence: { position: 'absolute', top: size(15), right: size(10), width: size(120), height: size(120) },
  left: {
    position: 'absolute',
    top: size(45),
    left: size(40),
    width: size(60),
    textAlign: 'center',
    fontSize: size(22),
    lineHeight: size(58),
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: theme.textDefault,
  },
}));
