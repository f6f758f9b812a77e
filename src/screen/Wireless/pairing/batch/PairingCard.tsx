import { Text, View } from 'react-native';
import { RowButton } from '#/common/button/RowButton';
import { ProgressRing } from '#/common/display/ProgressRing';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { NearbyCard, NearbyDevice } from '../../shared/NearbyDevice';
import type { PairingItem } from './usePairing';

export function PairingCard({ item: { name, sn, iconType, rssi, state }, onRetry }: { item: PairingItem; onRetry: () => void }) {
  const styles = useStyles();
  const t = useText();
  const note = state.status === 'pairing' ? t(state.step) : state.status === 'failed' ? state.errorMsg : undefined;
  return (
    <NearbyCard aria-label={name}>
      <NearbyDevice name={name} serial={sn} icon={iconType} signal={{ rssi, look: 'pairing' }} />
      <View style={[styles.state, note ? styles.withNote : null]}>
        {state.status === 'pairing' ? <ProgressRing name={name} percent={state.progress} /> : null}
        {state.status === 'failed' ? <RowButton filled label={t('ble_pair_retry')} onPress={onRetry} /> : null}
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

const useStyles = makeStyles((theme, size) => ({
  state: { maxWidth: size(200), paddingVertical: size(24), alignItems: 'center', gap: size(10) },
  withNote: { width: size(200) },
  status: { textAlign: 'right', fontSize: size(24), color: theme.text9 },
  success: { fontWeight: '500', color: theme.categoryRunOn },
  note: { minHeight: size(56), textAlign: 'center', fontSize: size(20), lineHeight: size(28), color: theme.subTitleTextColor },
}));
