import { askText } from '#/common/ask/askText';
import { confirm } from '#/common/ask/confirm';
import { emitMsg } from '#/core/events/bus';
import type { BusEventKey } from '#/core/events/events';
import { sendLargeCommand } from '#/core/music/askHost';
import { useText, type TextKey } from '#/locales/text';
import { checkParseJson } from '#/core/format/check';
import { tellResult } from '../../library/change';
import { chooseSheet } from '../../library/chooseSheet';
import { songsIn } from '../../songRow';
import { HopeConfig } from './HopeConfig';

type Ids = readonly (string | number)[];

/** A host confirms nothing, and may need a moment until its answers show the change. */
const SETTLED_AFTER = 2000;

const ownLists = { request: HopeConfig.getMyPlayList(), parse: (answer: string) => songsIn(checkParseJson(answer).lists) };

/** All changes of a Hope host's lists. Each asks what it needs, tells how it ended, and resolves to whether it was sent. */
export function useHopeOperations(deviceId: string) {
  const t = useText();

  async function send(command: object, done: TextKey, changed?: 'refresh_PlayList' | 'refresh_PlayListDetail') {
    const sent = await tellResult(sendLargeCommand(deviceId, 'musiclistop', command), done);
    const tell = (key: BusEventKey & typeof changed) => emitMsg(key);
    if (sent && changed) {
      tell(changed);
      setTimeout(() => tell(changed), SETTLED_AFTER);
    }
    return sent;
  }

  return {
    createPlayList: async () => {
      const name = await askText({ title: t('create_playlist'), placeholder: t('enter_playlist_name'), required: true });
      return !!name && send(HopeConfig.createPlayList(name), 'create_success', 'refresh_PlayList');
    },
    deletePlayList: async (id: string | number) => {
      const yes = await confirm({ title: t('delete_playlist'), content: t('confirm_delete_playlist'), danger: true });
      return yes && send(HopeConfig.deletePlayList(id), 'del_success', 'refresh_PlayList');
    },
    addToPlayList: async (ids: Ids) => {
      const list = await chooseSheet(deviceId, 'combined_add_to_playlist', ownLists);
      return !!list && send(HopeConfig.addMusicToPlaylist(list.id, ids), 'add_success');
    },
    addToCurrent: (ids: Ids) => send(HopeConfig.addMusicToCurrent(ids), 'add_success'),
    deleteSong: async (id: string | number, listId: string | number) => {
      const yes = await confirm({ title: t('delete_song'), content: t('confirm_delete_song'), danger: true });
      return yes && send(HopeConfig.deleteMusic([id], listId), 'del_success', 'refresh_PlayListDetail');
    },
    deleteSongs: async (ids: Ids, listId: string | number) => {
      const content = t('confirm_delete_selected_songs', { count: ids.length });
      const yes = await confirm({ title: t('delete_song'), content, danger: true });
      return yes && send(HopeConfig.deleteMusic(ids, listId), 'delete_success', 'refresh_PlayListDetail');
    },
  };
}
