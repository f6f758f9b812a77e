import type { ReactNode } from 'react';
import { applyWrites } from '#/core/home/control';
import { holdWrites } from '#/device/playerPanel';
import { directionKeys } from '#/device/remoteKey';
import { usePageDevice } from '../../page/context';
import { DirectionArea } from '../kit/keys/DirectionArea';

/** The player's menus. Left and right wind while they are held. */
export function PlayerControlPad({ children }: { children: ReactNode }) {
  const device = usePageDevice();
  return (
    <DirectionArea
      keys={directionKeys(device.pageType)}
      press={({ writes = [] }) => applyWrites(device.uuid, writes)}
      hold={(key, held) => applyWrites(device.uuid, holdWrites(device, key, held))}
    >
      {children}
    </DirectionArea>
  );
}
