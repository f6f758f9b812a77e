import type { ReactNode } from 'react';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useDeviceProperties } from '#/core/home/useDeviceProperties';
import type { DeviceRecord } from '#/service/records';

type Props = { player: Partial<DeviceRecord>; children: ReactNode };

/**
 * Loads the player's properties, which say where its films are, before the children are drawn. They then ask for the films. A failure
 * offers a retry.
 */
export function KnownPlayer({ player, children }: Props) {
  const { properties, loading, reload } = useDeviceProperties(player.uuid, { refreshed: true });
  return properties ? children : <NotLoaded loading={loading} reload={reload} />;
}
