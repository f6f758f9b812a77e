import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { show } from '#/common/overlay/show';
import { Sheet } from '#/common/overlay/Sheet';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles } from '#/theme/theme';
import { DeviceWords } from '../../shared/DeviceWords';
import { syncDevices, type SyncStatus } from './syncDevices';

/** Shows how the devices reach the gateway. Closed before its end, it tells no result. */
export const showSync = (gatewayId: string, devices: readonly DeviceRecord[], onFinish: () => void) =>
  void show(() => <GatewaySyncProgress gatewayId={gatewayId} devices={devices} onFinish={onFinish} />);

const texts = { pending: 'synchronizing', success: 'sync_successful', failed: 'sync_failed' } as const;

type Props = { gatewayId: string; devices: readonly DeviceRecord[]; onFinish: () => void };

function GatewaySyncProgress({ gatewayId, devices, onFinish }: Props) {
  const styles = useStyles();
  const t = useText();
  const [states, setStates] = useState<ReadonlyMap<string, SyncStatus>>(new Map());

  const run = useEffectEvent(async (signal: AbortSignal, onStatus: (id: string, status: SyncStatus) => void) => {
    const ids = devices.map(({ uuid }) => uuid);
    let hasFailed = false;
    await syncDevices(gatewayId, ids, signal, (id, status) => {
      hasFailed ||= status === 'failed';
      onStatus(id, status);
    });
    if (signal.aborted) return;
    toast(t(hasFailed ? 'sync_failed' : 'sync_successful'), 'center');
    onFinish();
  });
  useEffect(() => {
    const closing = new AbortController();
    void run(closing.signal, (id, status) => setStates((last) => new Map(last).set(id, status)));
    return () => closing.abort();
  }, []);

  const statusOf = ({ uuid }: DeviceRecord) => states.get(uuid) ?? 'pending';
  const isRunning = devices.some((device) => statusOf(device) === 'pending');
  return (
    <Sheet titled name={t(isRunning ? 'synchronizing' : 'sync_result')} height={680}>
      <ScrollView contentContainerStyle={styles.list}>
        {devices.map((device) => {
          const status = statusOf(device);
          return (
            <View key={device.uuid} role="group" aria-label={device.name} style={styles.row}>
              <DeviceWords device={device} />
              <Text style={[styles.status, styles[status]]}>{t(texts[status])}</Text>
            </View>
          );
        })}
      </ScrollView>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { paddingHorizontal: size(40), paddingBottom: size(30) },
  row: { minHeight: size(110), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  status: { fontSize: size(26) },
  pending: { color: theme.subTitleTextColor },
  success: { color: theme.musicTabSelectText },
  failed: { color: theme.refuseTextColor },
}));
