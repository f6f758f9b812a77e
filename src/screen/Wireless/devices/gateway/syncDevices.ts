import { addListener } from '#/core/events/bus';
import { settleOnce } from '#/core/loading/settleOnce';
import { ServiceApi } from '#/core/request/ServiceApi';

export type SyncStatus = 'pending' | 'success' | 'failed';

const LIMIT = 30_000;

/** Hands devices to a gateway, and tells of each once the service has reported where it is now. Resolves when all are decided. */
export async function syncDevices(
  gatewayId: string,
  ids: string[],
  signal: AbortSignal,
  onStatus: (id: string, status: SyncStatus) => void,
) {
  const pending = new Set(ids);
  await settleOnce({ signal }, (settle) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const { remove } = addListener('device_modify', ({ deviceId, deviceInfo }) => {
      if (!pending.delete(deviceId)) return;
      onStatus(deviceId, deviceInfo?.parentId === gatewayId ? 'success' : 'failed');
      if (pending.size === 0) settle();
    });
    ServiceApi.syncDevicesToGateWay({ deviceIds: ids, gatewayId, forceAdd: true }).then(
      () => (timer = setTimeout(settle, LIMIT)),
      () => settle(),
    );
    return () => {
      clearTimeout(timer);
      remove();
    };
  });
  if (!signal.aborted) for (const id of pending) onStatus(id, 'failed');
}
