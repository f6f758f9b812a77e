// The film that a player shows, where it tells how long that is and where it stands. Times are in seconds.
import { checkParseFloat, checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import { timeHandle } from '#/core/format/time';
import type { FunValMap } from '#/core/home/values';
import type { DeviceRecord } from '#/service/records';
import { sends } from './remoteKey';

type PlayInfo = Record<string, unknown>;

const MILLISECONDS = 1000;

const kinds = {
  aimei_player: {
    perSecond: 1,
    stop: sends('stop'),
    isShown: ({ playStatus }: PlayInfo) => !!playStatus,
    runs: ({ playStatus }: PlayInfo) => checkTrueOrFalse(playStatus),
  },
  zdplayer: {
    perSecond: MILLISECONDS,
    stop: sends('keyclick', 9),
    isShown: ({ title }: PlayInfo) => !!title,
    runs: ({ status }: PlayInfo) => checkTrueOrFalse(status),
  },
} as const;

/** The player reports its position in two places. The one that changed last holds. */
export type Film = {
  /** Another film begins anew, though its length and position may be those that were reported last. */
  id: string;
  duration: number;
  runs: boolean;
  reports: readonly (number | undefined)[];
  perSecond: number;
  stop: ReturnType<typeof sends>;
};

/** Undefined while it shows none, and for a player that doesn't tell. */
export function filmOf({ pageType }: Partial<DeviceRecord>, { playinfo, playpos, playstatus }: FunValMap): Film | undefined {
  const kind = kinds[pageType as keyof typeof kinds];
  const info = checkParseJson<PlayInfo>(playinfo);
  if (!kind?.isShown(info)) return undefined;
  const { perSecond, stop, runs } = kind;
  const seconds = (value: unknown) => (value === undefined ? undefined : checkParseFloat(value) / perSecond);
  return {
    id: String(info.id ?? info.title),
    duration: Math.max(0, seconds(info.duration) ?? 0),
    runs: runs(info) && checkTrueOrFalse(playstatus),
    reports: [seconds(info.playPosition), seconds(playpos)],
    perSecond,
    stop,
  };
}

/** "01:05", and with hours "01:02:05". */
export function filmTimeText(seconds: number) {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor(seconds / 60) % 60;
  const rest = Math.floor(seconds) % 60;
  return [...(hours > 0 ? [hours] : []), minutes, rest].map(timeHandle).join(':');
}
