// Video players.
import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import { text } from '#/core/request/readers';
import type { DeviceRecord } from '#/service/records';

type Player = Pick<DeviceRecord, 'pageType'>;

/**
 * What `playinfo` says is playing: its `name`, the id of a `movie` or a `clip` to look up,
 * or a `title` that holds only while the player itself says that a video is loaded.
 */
export type Playing = { by: 'name' | 'movie' | 'clip' | 'title'; text: string };

const NOTHING: Playing = { by: 'name', text: '' };

const playingBy = (by: Playing['by'], value: unknown) => (value ? { by, text: text(value) ?? '' } : undefined);

type PlayInfo = Record<string, unknown>;

type PlayerKind = {
  rewind: Write;
  forward: Write;
  /** Its `playstatus` is 0 stopped, 1 playing or 2 paused, where others have a flag. */
  counted?: boolean;
  /** Keys that are pressed before the usual volume step. */
  volume?: { down: Write; up: Write };
  /** It can't be paused or switched from the app. */
  watchOnly?: boolean;
  playing?: (playinfo: PlayInfo) => Playing | undefined;
  /** What the now-playing bar shows, where that differs from `playing`. */
  onBar?: (playinfo: PlayInfo) => Playing | undefined;
};

const key = (value: number): Write => ({ funNo: 'keyclick', value });
const usual: PlayerKind = { rewind: { funNo: 'quickback', value: true }, forward: { funNo: 'quickforward', value: true } };

/** How kinds differ from the usual player. */
const playerKinds: Record<string, PlayerKind> = {
  aimei_player: {
    rewind: key(21),
    forward: key(22),
    playing: ({ id, playStatus }) => playingBy('movie', text(playStatus) !== '0' && id),
    onBar: ({ id, playStatus }) => (playStatus ? (playingBy('movie', id) ?? NOTHING) : undefined),
  },
  zdplayer: {
    rewind: key(16),
    forward: key(17),
    volume: { down: key(15), up: key(14) },
    playing: ({ title }) => playingBy('title', title),
  },
  defaultplayer: { ...usual, playing: ({ fileName }) => playingBy('name', fileName) },
  teli_player: { ...usual, watchOnly: true, onBar: () => undefined },
  wdplayer: {
    ...usual,
    counted: true,
    playing: ({ mgid, fileName }) => playingBy('clip', mgid) ?? playingBy('name', fileName),
    // The last clip's id may still stand beside a file.
    onBar: ({ mgid, movieType, fileName }) => (movieType === 'mgtv' ? playingBy('clip', mgid) : playingBy('name', fileName)),
  },
};

const playerKindOf = ({ pageType }: Player) => playerKinds[pageType ?? ''] ?? usual;

export const playingOf = (device: Player, { playinfo }: FunValMap) => playerKindOf(device).playing?.(checkParseJson(playinfo)) ?? NOTHING;

/** What the now-playing bar shows. A player that tells no title has an empty one. Undefined while nothing plays. */
export function playingOnBar(device: Player, { playinfo }: FunValMap): Playing | undefined {
  const { playing, onBar = playing } = playerKindOf(device);
  const info = checkParseJson<PlayInfo>(playinfo);
  if (onBar) return onBar(info);
  return info.playStatus ? NOTHING : undefined;
}

/** Nothing can be paused or continued once the player says that it has stopped. */
export function canToggle({ playinfo }: FunValMap) {
  const { playStatus } = checkParseJson<PlayInfo>(playinfo);
  return playStatus === undefined || (!!playStatus && playStatus !== '0');
}

export const playerPlays = ({ playstatus }: FunValMap) => checkTrueOrFalse(playstatus);

export type PlayerKey = 'rewind' | 'toggle' | 'forward';

export function playerCommand(device: Player, values: FunValMap, pressed: PlayerKey): Write[] {
  const kind = playerKindOf(device);
  if (pressed !== 'toggle') return [kind[pressed]];
  if (!kind.counted) return [{ funNo: 'playstatus', value: !playerPlays(values) }];
  return [{ funNo: 'playstatus', value: playerPlays(values) ? 2 : 1 }];
}

export const takesTransportKeys = (device: Player) => !playerKindOf(device).watchOnly;

/** One step louder or quieter. It goes to the amplifier that the player sounds through, if there is one. */
export function playerVolumeCommand(device: DeviceRecord, direction: 1 | -1, amplifierId?: string): { deviceId: string; writes: Write[] } {
  const step: Write = { funNo: direction > 0 ? 'volplus' : 'volsub', value: true };
  if (amplifierId) return { deviceId: amplifierId, writes: [step] };
  const first = playerKindOf(device).volume?.[direction > 0 ? 'up' : 'down'];
  return { deviceId: device.uuid, writes: first ? [first, step] : [step] };
}
