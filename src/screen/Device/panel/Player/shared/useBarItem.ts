import { useEffect, useState } from 'react';
import { followPlayer } from '#/core/lan/playerStatus';
import { useDeviceFunValMap } from '#/core/home/values';
import { playingOnBar } from '#/device/player';
import { useIsActive } from '#/platform/useIsActive';
import { useFilmFacts } from '#/screen/Device/tile/media/useNowPlaying';
import type { DeviceRecord } from '#/service/records';

/** Whether a player answers at its address. Nobody asks without one, or while the app is in the background. */
function usePlayerAnswers(ip: string | undefined) {
  const [known, setKnown] = useState<{ ip: string; answers: boolean }>();
  const active = useIsActive();
  useEffect(() => (ip && active ? followPlayer(ip, (answers) => setKnown({ ip, answers })) : undefined), [ip, active]);
  return known?.ip === ip && !!known?.answers;
}

const nothing = { by: 'name', text: '' } as const;

/** What a player plays, as its pages show it. Undefined while it plays nothing, or names a title and doesn't answer. */
export function useBarItem(device: Partial<DeviceRecord>) {
  const values = useDeviceFunValMap(device.uuid ?? '');
  const playing = playingOnBar(device, values);
  const facts = useFilmFacts(playing ?? nothing, device.properties?.sn);
  const needsAnswer = playing?.by === 'title';
  const answers = usePlayerAnswers(needsAnswer ? device.properties?.ip : undefined);
  return playing && (answers || !needsAnswer) ? { ...facts, values } : undefined;
}
