// How each kind of music host differs from the usual one. Rules and screens read this table, never the page type.
import type { DeviceRecord } from '#/service/records';
import { BackNewTypeConfig, playTypeConfig, playTypeWiseConfig, playTypeYodarConfig, sbkPlayTypeConfig, type PlayModes } from './playModes';

export type MusicHost = Pick<DeviceRecord, 'pageType' | 'funList' | 'properties'>;

type DetailRoute =
  | 'MusicDetail'
  | 'MusicDetailNew'
  | 'SmatekMusicDetail'
  | 'BackMusicDetail'
  | 'BackFmDetail'
  | 'YodarMusicDetail'
  | 'FmDetail'
  | 'WisePlayer'
  | 'BackAudioPlayer';

export type MusicKind = {
  /** The reader of its song in `musicInfo.ts`. */
  song: 'usual' | 'yodar' | 'smatek' | 'backAudioNew';
  /** The unit of `position`. Hosts that use both have theirs guessed. */
  positionUnit: 'seconds' | 'ms' | 'guess';
  /** It tells a song's length in ms, too. */
  lengthInMs?: true;
  /** How a seek is written. */
  seek: { funNo: 'position' | 'timeposition'; perSecond: 1 | 1000; hold?: true };
  /** `keys`: the functions `prev` and `next`. `skip`: that function, with 1 or 2. */
  step: 'keys' | 'skip';
  /** What the functions `prev` and `next` are set to, instead of true. */
  keyValue?: '';
  /** What the host says of its play state right after "play" or "pause" is ignored. */
  holdsPlay?: true;
  /** On its page it counts as playing until it has reported whether it does. */
  playsUntilTold?: true;
  /** Whether the position 0 that goes with a step is sent or only shown. */
  rewind: 'sent' | 'shown';
  /** While it is switched off, "play" switches it on first, or all keys are refused. */
  whenOff?: 'wakes' | 'refuses';
  /** The message when it refuses a command. */
  offTip?: 'device_not_open_tip';
  /** The values of `source` that can't be paused, because the host only passes their sound through. */
  unpausable?: readonly number[];
  /** Only a flag in `playstatus` counts as playing, not "playing" or "buffering". */
  flagOnly?: true;
  /** Its volume is `vol` even if it lists `regionvol`. */
  noZones?: true;
  /** Its highest volume, where its functions don't say. */
  loudest?: number;
  powerCorner?: true;
  /** How it is asked for its position. A Sonos player is also driven directly on the home network. */
  sync: 'service' | 'sonos' | 'select' | 'wise';
  /** It is also asked for its position whenever it starts or stops. */
  syncsWithPlay?: true;
  /** Starting it needs no fresh device record. */
  syncOnly?: true;
  modes: PlayModes;
  /** The mode while it reports none. */
  firstMode: number;
  /** It goes through the modes 0 to this one, instead of the valid values of `playmode`. */
  lastMode?: number;
  /** Its button goes through these modes. In a mode that isn't among them a press does nothing. */
  cycle?: readonly number[];
  /** Its row in `screen/Device/music/queue/queues.ts`. */
  queue?: 'sonos' | 'smatek' | 'yodar' | 'backAudioNew' | 'hope' | 'miyue' | 'backAudio';
  /** Its row in `screen/Device/music/Default/libraries.ts`. */
  library?: 'sonos' | 'channel';
  /** Its now-playing page, by the value of `source`. */
  detail: (source: number) => DetailRoute;
  /** What differs on its tile. */
  onTile?: Partial<MusicKind>;
};

const usual: MusicKind = {
  song: 'usual',
  positionUnit: 'guess',
  seek: { funNo: 'position', perSecond: 1 },
  step: 'keys',
  rewind: 'shown',
  sync: 'service',
  modes: playTypeConfig,
  firstMode: 0,
  detail: () => 'MusicDetail',
};

/** Hosts that play from a music service's library. */
const cloudLibrary: MusicKind = {
  ...usual,
  positionUnit: 'seconds',
  rewind: 'sent',
  whenOff: 'wakes',
  syncOnly: true,
};

const smatek: MusicKind = {
  ...cloudLibrary,
  song: 'smatek',
  step: 'skip',
  lastMode: 2,
  queue: 'smatek',
  detail: () => 'SmatekMusicDetail',
  onTile: { whenOff: undefined, syncOnly: undefined },
};

const hope: MusicKind = {
  ...usual,
  seek: { funNo: 'position', perSecond: 1000, hold: true },
  queue: 'hope',
  detail: () => 'MusicDetailNew',
};

const kinds: Partial<Record<string, MusicKind>> = {
  sonos: {
    ...usual,
    seek: { funNo: 'timeposition', perSecond: 1000, hold: true },
    step: 'skip',
    sync: 'sonos',
    queue: 'sonos',
    library: 'sonos',
  },
  sbk: { ...usual, modes: sbkPlayTypeConfig, firstMode: 1, library: 'channel' },
  wise: {
    ...usual,
    positionUnit: 'ms',
    lengthInMs: true,
    seek: { funNo: 'position', perSecond: 1000 },
    noZones: true,
    loudest: 15,
    sync: 'wise',
    syncsWithPlay: true,
    holdsPlay: true,
    modes: playTypeWiseConfig,
    cycle: [1, 2, 3],
    detail: () => 'WisePlayer',
  },
  defaultmusic: {
    ...usual,
    loudest: 255,
    keyValue: '',
    holdsPlay: true,
    playsUntilTold: true,
    syncsWithPlay: true,
    onTile: { keyValue: undefined, playsUntilTold: undefined },
    positionUnit: 'seconds',
    modes: playTypeYodarConfig,
    firstMode: 1,
    cycle: [0, 1, 2],
  },
  hope,
  hopeqq: hope,
  hope_qq: hope,
  miyue: { ...hope, positionUnit: 'ms', sync: 'select', queue: 'miyue' },
  backaudio: {
    ...usual,
    whenOff: 'refuses',
    offTip: 'device_not_open_tip',
    syncsWithPlay: true,
    modes: BackNewTypeConfig,
    firstMode: 1,
    cycle: [1, 2, 3, 4],
    queue: 'backAudio',
    detail: () => 'BackAudioPlayer',
    onTile: { offTip: undefined },
  },
  backaudio_new: {
    ...cloudLibrary,
    song: 'backAudioNew',
    powerCorner: true,
    modes: BackNewTypeConfig,
    firstMode: 1,
    queue: 'backAudioNew',
    detail: (source) => (source >= 8 && source <= 11 ? 'BackFmDetail' : 'BackMusicDetail'),
    onTile: { whenOff: undefined, syncOnly: undefined, rewind: 'shown' },
  },
  defaultmusic2: {
    ...cloudLibrary,
    song: 'yodar',
    seek: { funNo: 'position', perSecond: 1, hold: true },
    unpausable: [1, 3],
    flagOnly: true,
    noZones: true,
    powerCorner: true,
    modes: playTypeYodarConfig,
    lastMode: 2,
    queue: 'yodar',
    detail: (source) => ([0, 5, 6, 7].includes(source) ? 'YodarMusicDetail' : 'FmDetail'),
  },
  pad_86: smatek,
  zxf_music: smatek,
};

export type MusicPlace = 'tile' | 'page';

export function musicKind({ pageType = '' }: Pick<MusicHost, 'pageType'>, place: MusicPlace = 'page'): MusicKind {
  const kind = kinds[pageType] ?? usual;
  return place === 'tile' ? { ...kind, ...kind.onTile } : kind;
}
