// What the now-playing pages of the hosts with a music service's library can do besides playing.
import type { GlyphName } from '#/common/display/AppIcon';
import { toast } from '#/common/overlay/toast';
import { checkParseInt, checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import { applyWrites, type Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { HostQuery } from '#/core/music/useHostAnswer';
import { decodeText, parseLrc, type LyricLine } from '#/device/lyrics';
import { sourceOf } from '#/device/music';
import { firstText, type MusicInfo } from '#/device/musicInfo';
import type { MusicKind } from '#/device/musicKinds';
import { textNow, type TextKey } from '#/locales/text';
import { toastResult } from '../library/change';
import { changeBackAudio } from '../library/families/backAudio';
import { changeSmatek } from '../library/families/smatek';

/** Several channels or hosts that play the same. `value` is what `chsameplay` is set to. */
export type PartyChoice = { glyph: GlyphName; label: TextKey; value: number };

export type NowPlayingFamily = {
  /** The header names the host and whether it is online, and the song stands under the record. */
  namesHost?: true;
  /** The header leads to the sound settings. */
  hasSoundSettings?: true;
  /** Sent when the page opens, besides what all hosts are asked. */
  start?: Write[];
  /** Sent when another song has begun, but its length and position are those of the last one: they may not be its own. */
  restart?: Write[];
  lyrics?: (info: MusicInfo) => HostQuery<LyricLine[]>;
  party?: { isIn: (state: number) => boolean; choices: (state: number) => PartyChoice[] };
  /** `change` marks or unmarks the song. The heart follows what the host reports. */
  favourite?: {
    isShown?: (values: FunValMap) => boolean;
    isOn: (values: FunValMap, info: MusicInfo) => boolean;
    change: (deviceId: string, on: boolean, values: FunValMap, info: MusicInfo) => unknown;
  };
  /** Said where the source has no queue. Without it, the queue opens whatever the source is. */
  noQueueTip?: TextKey;
};

const partyChoice = {
  create: { glyph: 'music_create_party', label: 'create_party' },
  join: { glyph: 'music_join_party', label: 'join_party' },
  disband: { glyph: 'music_disband_party', label: 'disband_party' },
  exit: { glyph: 'music_quit_party', label: 'exit_party' },
} as const;

const isMarked = (values: FunValMap) => checkTrueOrFalse(values.playfav);

const backAudioNew: NowPlayingFamily = {
  namesHost: true,
  hasSoundSettings: true,
  lyrics: ({ songId }) => ({
    request: { type: 'SongLyric', songId },
    parse: (content) => parseLrc(decodeText(firstText(checkParseJson(content), 'content'))),
  }),
  party: {
    isIn: (state) => state === 1,
    choices: (state) => [state === 2 ? { ...partyChoice.join, value: 1 } : { ...partyChoice.exit, value: 2 }],
  },
  favourite: {
    isOn: isMarked,
    change(deviceId, on, { currentmusic }) {
      const { media = {} } = checkParseJson(currentmusic);
      const type = on ? 'addFavoriteMedia' : 'delFavoriteMedia';
      return toastResult(changeBackAudio(deviceId, { type, mediaList: [media], listId: 0 }));
    },
  },
};

const syncPosition: Write = { funNo: 'syncposition', value: true, hold: true };

const smatek: NowPlayingFamily = {
  namesHost: true,
  start: [syncPosition],
  restart: [{ funNo: 'syncsong', value: '', hold: true }, syncPosition],
  lyrics: ({ songId, mId }) => ({ request: { funNo: 'getLyrics', songId, songMid: mId }, parse: parseLrc }),
  favourite: {
    isOn: (_, { hot }) => hot === 1,
    async change(deviceId, on, _, { songId, mId }) {
      const request = { funNo: on ? 'favoriteSong' : 'unFavoriteSong', songId, songMId: mId };
      if (!(await toastResult(changeSmatek(deviceId, request)))) return;
      applyWrites(deviceId, [{ funNo: 'syncsong', value: JSON.stringify({ hot: Number(on) }), hold: true }]);
    },
  },
};

const CLOUD = 5;
const PLAYS_IN_PARTY = 2;

const yodar: NowPlayingFamily = {
  hasSoundSettings: true,
  party: {
    isIn: (state) => state === PLAYS_IN_PARTY,
    choices(state) {
      const disband = { ...partyChoice.disband, value: 5 };
      if (state === 0) return [{ ...partyChoice.create, value: 4 }];
      return state === 1 ? [{ ...partyChoice.join, value: 4 }, disband] : [disband, { ...partyChoice.exit, value: 3 }];
    },
  },
  favourite: {
    isShown: (values) => sourceOf(values) === CLOUD,
    isOn: isMarked,
    change(deviceId, on, { chsameplay }) {
      if (checkParseInt(chsameplay) === PLAYS_IN_PARTY) return toast(textNow('fav_tip'));
      applyWrites(deviceId, [{ funNo: 'playfav', value: JSON.stringify({ like: String(on) }), sendOnly: true }]);
    },
  },
  noQueueTip: 'playlist_tip',
};

export const nowPlayingFamilies: Partial<Record<MusicKind['song'], NowPlayingFamily>> = { backAudioNew, smatek, yodar };
