import type { ReactNode } from 'react';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { DeviceRecord } from '#/service/records';

type Props = { player: Partial<DeviceRecord>; children: ReactNode };

/** Only a player's properties say where its films are. What stands inside asks for them once these are here; a failure offers a retry. */
export function KnownPlayer({ player, children }: Props) {
  const { uuid: deviceId = '', properties } = player;
  // The response goes into the player's record. The request of whoever shows that record tells the user of a failure.
  const { loading, reload } = useLoad(
    async () => properties ?? (await ServiceApi.getDeviceProperties({ deviceId }, { silent: true })),
    [deviceId],
  );
  return properties ? children : <NotLoaded loading={loading} reload={reload} />;
}
