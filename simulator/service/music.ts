import type { FunValues } from '#/service/records';
import type { Context } from '../cloud/context';
import { inMessage, text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf } from '../cloud/things';
import { membersOf } from '../device/behaviour';
import { directly, report, reportProgress } from '../device/control';
import { playerUploads } from '../films/uploads';
import { sheets, songs } from '../music/catalogue';
import { dialectOf, pageOf } from '../music/dialects';
import { folderOf } from '../music/folders';
import { searchAnswer } from '../quirks/search';
import { asSent } from '../quirks/wire';
import { cue, mannersOf } from '../music/host';
import { largeCommands } from '../music/largeCommands';
import { queueOf } from '../music/player';
import { shelfOf } from '../music/shelf';
import { answerOf, marksOf } from '../music/upkeep';
import { sharedEntriesOf, sonosLists } from '../music/sonosLists';
import { originalOf, stateOf } from '../state';
import { newId, type Device, type Home } from '../world';
import { musicSettings, sonosGroups } from './musicSettings';

/** What hosts have uploaded, by id. */
const uploadsOf = stateOf((_home: Home) => new Map<string, string>());

const uploadIn = (home: Home, id: string) => uploadsOf(home).get(id) ?? refuse('This resource does not exist.', '资源不存在');

const paged = <T>(all: T[], pageNo: string, pageSize: string) => ({
  list: pageOf(all, (Number(pageNo) - 1) * Number(pageSize), pageSize),
  total: all.length,
});

function progressOf(deviceId: string, context: Context) {
  const device = deviceOf(context.home, deviceId);
  if (device.online) reportProgress(context, originalOf(context.home), device);
  return device;
}

/** What a host uploads in place of an answer. Older ones have no word for it. */
const errorOf = ({ pageType }: Device) => (pageType === 'backaudio' ? 'The host is busy.' : 'ERROR');

export const music: Handlers<'music'> = {
  ...musicSettings,
  syncPosition: ({ deviceId }, context) => void progressOf(deviceId, context),

  getChannelMusicList({ deviceId, musicType, pageNo, pageSize }, { home }) {
    const local = songs
      .slice(0, mannersOf(deviceOf(home, deviceId)).localSongs)
      .map(({ id, title, singer }) => ({ uuid: String(id), musicName: title, artistName: singer }));
    const lists = sheets
      .slice(0, 40)
      .map((sheet) => ({ uuid: String(sheet.id), musicName: sheet.name, artistName: `${sheet.songs.length} songs` }));
    return paged(musicType === '0' ? local : lists, pageNo, pageSize);
  },

  async downGetResource({ deviceId, funVal }, context) {
    const { home, world, after } = context;
    const device = deviceOf(home, deviceId);
    const id = newId(world);
    const request = membersOf(funVal);
    const { answers: manner } = mannersOf(device);
    const { answers } = dialectOf(device.pageType);
    const ofPlayer = playerUploads[device.pageType];
    function upload() {
      // Only now, for the host gets a command that left before the request first, too.
      const command = largeCommands(device).get(text(request.resourceId));
      const asked = command ? { ...request, command: membersOf(command) } : request;
      const reportNow = (funs: FunValues) => report(context, home, device, funs);
      const host = { values: device.values, report: reportNow };
      function reportLater(funs: FunValues, delayMs = 0) {
        if (delayMs) after(delayMs, () => reportNow(funs));
        else reportNow(funs);
      }
      const key = text(request.funNo ?? request.type);
      const ask = () =>
        ofPlayer?.(request) ??
        answerOf(request, device, originalOf(home), reportLater) ??
        answers?.[key]?.(asked, queueOf(device), shelfOf(device), host);
      const answer = manner === 'error' ? undefined : searchAnswer(context, request, ask());
      const uploaded = answer === undefined ? errorOf(device) : answer;
      uploadsOf(home).set(id, typeof uploaded === 'string' ? uploaded : JSON.stringify(asSent(context, uploaded)));
      report(context, home, device, marksOf(device));
      report(context, home, device, { [ofPlayer ? 'syncresource' : 'syncResource']: id });
      if (request.type !== 'local' || device.pageType !== 'backaudio') return;
      report(context, home, device, { syncstatus: '1' });
      after(3000, () => report(context, home, device, { syncstatus: '2' }));
    }
    if (manner === 'early') {
      upload();
      await new Promise<void>((done) => after(200, done));
    } else if (manner !== 'never' && device.online) after(100 + ((Number(id) * 97) % 300), upload);
    return id;
  },

  getResourceById: ({ id }, { home }) => uploadIn(home, id),
  musicGetResourceById: ({ id }, { home }) => inMessage(uploadIn(home, id)),

  getBSMusicPathDTO: ({ deviceId, folderId }, { home }) => {
    deviceOf(home, deviceId);
    return folderOf(folderId || undefined) ?? refuse('This folder does not exist.', '文件夹不存在');
  },

  submitLargeDownCmdLog({ cmd }, { home, world }) {
    const reference = `cmd${newId(world)}`;
    for (const device of home.devices) largeCommands(device).set(reference, text(cmd));
    return reference;
  },
};

export const wise: Handlers<'wise'> = {
  wiseSyncPosition: ({ deviceId }, context) => void progressOf(deviceId, context),
  getLocalMusicList({ deviceId, pageNo, pageSize }, { home }) {
    const { localSongs } = mannersOf(deviceOf(home, deviceId));
    const list = songs.slice(0, localSongs).map(({ id, title, singer }) => ({ uuid: String(id), musicName: title, artistName: singer }));
    return paged(list, pageNo, pageSize);
  },
};

type List = keyof typeof sonosLists;

const listOf =
  (list: List) =>
  ({ deviceId, pageNo, pageSize }: Record<'deviceId' | 'pageNo' | 'pageSize', string>, { home }: Context) => {
    deviceOf(home, deviceId);
    const entries = sonosLists[list].map(({ oriId, musicName, artistName }) => ({
      uuid: `${list}-${oriId}`,
      oriId,
      musicName,
      artistName,
    }));
    return paged(entries, pageNo, pageSize);
  };

const playFrom =
  (list: List) =>
  ({ deviceId, oriId }: Record<'deviceId' | 'oriId', string>, context: Context) => {
    const device = deviceOf(context.home, deviceId);
    if (!device.online) refuse(`${device.name} is offline.`, '设备已离线');
    if (!sonosLists[list].some((entry) => entry.oriId === oriId)) refuse('This entry does not exist.', '条目不存在');
    cue(directly(context, originalOf(context.home), device), device, { sheet: Number(oriId) - 1, track: 0 });
  };

const wantedOf =
  (list: List) =>
  ({ deviceId }: { deviceId: string }, { home }: Context) =>
    sonosLists[list].map(({ oriId }) => oriId).filter((oriId) => !sharedEntriesOf(deviceOf(home, deviceId))[list].has(oriId));

const takeEntries =
  (list: List) =>
  ({ deviceId, body }: { deviceId: string; body: object }, { home }: Context) => {
    for (const oriId of Object.keys(body)) sharedEntriesOf(deviceOf(home, deviceId))[list].add(oriId);
  };

export const sonos: Handlers<'sonos'> = {
  ...sonosGroups,
  /** The address belongs to the phone's own network: the home keeps the one that the player has. */
  updatePlayerLocalIp: ({ deviceId }, { home }) => void deviceOf(home, deviceId),
  getSonosFavList: listOf('favourites'),
  getSonosPlayList: listOf('playLists'),
  playSonosFav: playFrom('favourites'),
  playPlayList: playFrom('playLists'),
  getNeedUpdateFavList: wantedOf('favourites'),
  getNeedUpdatePlayList: wantedOf('playLists'),
  updateFavLocalMap: takeEntries('favourites'),
  updatePlayListLocalMap: takeEntries('playLists'),
  getSonosCurrentTimePosition: ({ deviceId }, context) => progressOf(deviceId, context).values.timeposition ?? '',
};
