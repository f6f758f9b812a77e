import type { ReactNode } from 'react';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useDeviceProperties } from '#/core/home/useDeviceProperties';
import type { DeviceRecord } from '#/service/records';

type Props = { player: Partial<DeviceRecord>; children: ReactNode };

/** Only a player's properties say where its films are. What stands inside asks for them once these are here; a failure offers a retry. */
export function KnownPlayer({ player, children }: Props) {
  const { properties, loading, reload } = useDeviceProperties(player.uuid, { refreshed: true });
  return properties ? children : <NotLoaded loading={loading} reload={reload} />;
}
