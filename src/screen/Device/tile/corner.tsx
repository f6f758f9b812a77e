// What some square tiles show beside glyph and words.
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { FittingText } from '#/common/display/FittingText';
import type { Level } from '#/device/levels';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { useDisabledOperation } from './context';
import { TileName } from './Face';

export function Badge({ level }: { level: Level }) {
  const t = useText();
  const styles = useStyles();
  return (
    <View style={[styles.badge, { backgroundColor: `${level[useTheme().scheme]}33` }]}>
      <Text numberOfLines={2} style={styles.badgeText}>
        {t(level.name)}
      </Text>
    </View>
  );
}

/** `color` replaces the charge's usual colours, and `style` its place in a tile's corner. */
export function Battery({ level, color, style }: { level: number; color?: string; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const filled = Math.max(0, Math.min(100, level));
  return (
    <View style={[styles.battery, style ?? styles.inCorner]}>
      <View style={styles.cell}>
        <CommonImage name="deviceunit/power" fills fit="contain" />
        <View style={styles.slot}>
          <View
            style={[
              styles.charge,
              level <= 30 && styles.low,
              level <= 15 && styles.empty,
              !!color && { backgroundColor: color },
              { width: `${filled}%` },
            ]}
          />
        </View>
      </View>
      <Text style={styles.percent}>{level}%</Text>
    </View>
  );
}

export function GatewayName({ device }: { device: DeviceRecord }) {
  const styles = useStyles();
  return (
    <View style={styles.gateway}>
      <TileName name={device.name} resting={device.online === false} />
      <CommonImage name={device.gwConnectStatus ? 'common/bind_logo' : 'common/unbind_yellow'} style={styles.link} />
    </View>
  );
}

export function GatewayRole({ role }: { role: number | undefined }) {
  const t = useText();
  const styles = useStyles();
  if (role !== 1 && role !== 2) return null;
  return (
    <FittingText style={[styles.role, role === 1 ? styles.main : styles.sub]}>{t(role === 1 ? 'main_gateway' : 'sub_gateway')}</FittingText>
  );
}

export function SettingsButton({ deviceId }: { deviceId: string }) {
  const t = useText();
  const styles = useStyles();
  const disabled = useDisabledOperation();
  return (
    <Press aria-label={t('setting')} disabled={disabled} style={styles.dots} onPress={() => goTo('DeviceSetting', { deviceId })}>
      <View style={styles.dot} />
      <View style={styles.dot} />
      <View style={styles.dot} />
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => {
  const ink = theme.battery;
  const row = { flexDirection: 'row', alignItems: 'center' } as const;
  return {
    badge: {
      position: 'absolute',
      top: size(50),
      right: size(30),
      minWidth: size(80),
      maxWidth: size(204),
      minHeight: size(50),
      paddingHorizontal: size(12),
      justifyContent: 'center',
      borderRadius: size(25),
    },
    badgeText: { fontSize: size(22), fontWeight: '500', textAlign: 'center', color: theme.textDefault },
    battery: { ...row, gap: size(8) },
    inCorner: { position: 'absolute', top: size(30), right: size(30) },
    cell: { width: size(40), height: size(40), alignItems: 'center', justifyContent: 'center' },
    slot: { width: size(26), height: size(10), flexDirection: 'row' },
    charge: { backgroundColor: ink },
    low: { backgroundColor: theme.lowBattery },
    empty: { backgroundColor: theme.emptyBattery },
    percent: { fontSize: size(22), color: ink },
    gateway: { ...row, gap: size(5) },
    link: { width: size(32), height: size(32) },
    role: {
      position: 'absolute',
      top: size(34),
      right: size(30),
      maxWidth: size(196),
      paddingHorizontal: size(10),
      borderWidth: 1,
      borderRadius: size(18),
      fontSize: size(20),
      lineHeight: size(32),
    },
    main: { color: theme.categoryRunOn, borderColor: theme.logo, backgroundColor: theme.chosenTint },
    sub: { color: theme.blueText, borderColor: theme.blueText, backgroundColor: theme.subRoleTint },
    dots: { ...row, position: 'absolute', top: 0, right: 0, width: size(120), height: size(110), justifyContent: 'center', gap: size(10) },
    dot: { width: size(10), height: size(10), borderRadius: size(5), backgroundColor: theme.moreDot },
  };
});
