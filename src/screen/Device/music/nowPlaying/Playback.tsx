import { createContext, use, type ReactNode } from 'react';
import type { DeviceRecord } from '#/service/records';
import { usePlayback } from '../usePlayback';

type Clock = ReturnType<typeof usePlayback>;

const PlaybackContext = createContext<Clock | undefined>(undefined);

/** One clock for the parts of a page that follow the song. Only what calls `useClock` renders every second. */
export const Playback = ({ device, children }: { device: DeviceRecord; children: ReactNode }) => (
  <PlaybackContext value={usePlayback(device)}>{children}</PlaybackContext>
);

export function useClock() {
  const clock = use(PlaybackContext);
  if (!clock) throw new Error('There is no <Playback> around this.');
  return clock;
}
