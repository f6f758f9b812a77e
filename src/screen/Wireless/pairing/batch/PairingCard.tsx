import { Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useText } from '#/locales/text';
import { makeStyles, useLook } from '#/theme/theme';
import { colors } from '../../shared/colors';
import { NearbyCard, NearbyDevice } from '../../shared/NearbyDevice';
import { RowButton } from '../../shared/RowButton';
import type { PairingItem } from './usePairing';

const RADIUS = 46;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

export function PairingCard({ item: { name, sn, iconType, rssi, state }, onRetry }: { item: PairingItem; onRetry: () => void }) {
  const styles = useStyles();
  const t = useText();
  const note = state.status === 'pairing' ? t(state.step) : state.status === 'failed' ? state.errorMsg : undefined;
  return (
    <NearbyCard aria-label={name}>
      <NearbyDevice name={name} serial={sn} icon={iconType} signal={{ rssi, look: 'pairing' }} />
      <View style={[styles.state, note ? styles.withNote : null]}>
        {state.status === 'pairing' ? <ProgressRing name={name} percent={state.progress} /> : null}
        {state.status === 'failed' ? <RowButton label={t('ble_pair_retry')} onPress={onRetry} /> : null}
        {state.status === 'pending' ? <Text style={styles.status}>{t('ble_pair_wait')}</Text> : null}
        {state.status === 'success' ? <Text style={[styles.status, styles.success]}>{t('ble_pair_success')}</Text> : null}
        {note ? (
          <Text numberOfLines={2} style={styles.note}>
            {note}
          </Text>
        ) : null}
      </View>
    </NearbyCard>
  );
}

function ProgressRing({ name, percent }: { name: string; percent: number }) {
  const styles = useStyles();
  const { theme } = useLook(colors);
  const circle = { cx: 50, cy: 50, r: RADIUS, strokeWidth: 8, fill: 'none' };
  const arc = [(CIRCUMFERENCE * percent) / 100, CIRCUMFERENCE];
  return (
    <View role="progressbar" aria-label={name} aria-valuenow={percent} style={styles.ring}>
      <View style={styles.fromTop}>
        <Svg width="100%" height="100%" viewBox="0 0 100 100">
          <Circle {...circle} stroke={theme.ringTrack} />
          <Circle {...circle} stroke={theme.logo} strokeLinecap="round" strokeDasharray={arc} />
        </Svg>
      </View>
      <Text style={styles.percent}>{`${percent}%`}</Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  state: { maxWidth: size(200), paddingVertical: size(24), alignItems: 'center', gap: size(10) },
  withNote: { width: size(200) },
  status: { textAlign: 'right', fontSize: size(24), color: theme.text9 },
  success: { fontWeight: '500', color: theme.logo },
  note: { minHeight: size(56), textAlign: 'center', fontSize: size(20), lineHeight: size(28), color: theme.subTitleTextColor },
  ring: { width: size(100), height: size(100), alignItems: 'center', justifyContent: 'center' },
  fromTop: { position: 'absolute', inset: 0, transform: [{ rotate: '-90deg' }] },
  percent: { fontSize: size(24), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.titleTextColor },
}));
