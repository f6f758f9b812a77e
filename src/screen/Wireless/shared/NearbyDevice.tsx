import type { ReactNode } from 'react';
import { Text, View, type ViewProps } from 'react-native';
import { hasIcon } from '#/common/display/AppIcon';
import { DeviceIcon } from '#/common/display/icons';
import { Card } from '#/common/list/Card';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { SignalBars, type SignalLook } from './SignalBars';

type Props = { name?: string; serial: string; icon?: string; signal?: { rssi?: number; look: SignalLook } };

/** Picture, name, serial number and signal strength of a device within Bluetooth's reach. */
export function NearbyDevice({ name, serial, icon, signal }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  return (
    <View style={styles.device}>
      <DeviceIcon name={hasIcon(icon) ? icon : 'scene_control_device'} size={size(48)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name || t('unknownDevice')}
        </Text>
        <Text numberOfLines={1} style={styles.detail}>
          {serial}
        </Text>
        {signal ? (
          <View style={styles.signal}>
            <Text numberOfLines={1} style={[styles.detail, styles.label]}>{`${t('signalStrength')}：`}</Text>
            <SignalBars {...signal} />
            {signal.rssi === undefined ? null : <Text style={[styles.detail, styles.strength]}>{`${signal.rssi}dBm`}</Text>}
          </View>
        ) : null}
      </View>
    </View>
  );
}

/** The card around a `NearbyDevice` and what stands beside it. */
export function NearbyCard(props: ViewProps & { children: ReactNode }) {
  return <Card role="group" {...props} style={[useStyles().card, props.style]} />;
}

const useStyles = makeStyles((theme, size) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: size(12), minHeight: size(168), paddingRight: size(30) },
  device: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: size(24), paddingVertical: size(24) },
  texts: { flex: 1, gap: size(6) },
  name: { fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  // The wide colon comes from another typeface, which would lower its line.
  detail: { fontSize: size(22), lineHeight: size(28), color: theme.subTitleTextColor },
  signal: { flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1 },
  strength: { marginLeft: size(10), fontVariant: ['tabular-nums'] },
}));
