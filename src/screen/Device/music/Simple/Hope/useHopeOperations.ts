import { askText } from '#/common/overlay/askText';
import { confirm } from '#/common/overlay/confirm';
import { invalidate } from '#/core/events/changes';
import { sendLargeCommand } from '#/core/music/hostRequests';
import { useText, type TextKey } from '#/locales/text';
import { checkParseJson } from '#/core/format/check';
import { toastResult } from '../../library/change';
import { chooseSheet } from '../../library/chooseSheet';
import { songsIn } from '../../songRow';
import { HopeConfig } from './HopeConfig';

type Ids = readonly (string | number)[];

/** A host confirms nothing, and may need a moment until its answers show the change. */
const SETTLED_AFTER = 2000;

const ownLists = { request: HopeConfig.getMyPlayList(), parse: (answer: string) => songsIn(checkParseJson(answer).lists), fresh: true };

/** All changes of a Hope host's lists. Each asks what it needs and tells how it ended. What changes the list in sight resolves to whether it was sent. */
export function useHopeOperations(deviceId: string) {
  const t = useText();

  async function send(command: object, done: TextKey, changed?: 'playLists' | 'songs') {
    const sent = await toastResult(sendLargeCommand(deviceId, 'musiclistop', command), done);
    if (sent && changed) {
      invalidate(changed);
      setTimeout(invalidate, SETTLED_AFTER, changed);
    }
    return sent;
  }

  return {
    createPlayList: async () => {
      const name = await askText({ title: t('create_playlist'), placeholder: t('enter_playlist_name'), required: true });
      return !!name && send(HopeConfig.createPlayList(name), 'create_success', 'playLists');
    },
    deletePlayList: async (id: string | number) => {
      const yes = await confirm({ title: t('delete_playlist'), content: t('confirm_delete_playlist'), danger: true });
      return yes && send(HopeConfig.deletePlayList(id), 'del_success', 'playLists');
    },
    addToPlayList: async (ids: Ids) => {
      const list = await chooseSheet(deviceId, 'combined_add_to_playlist', ownLists);
      if (list) await send(HopeConfig.addMusicToPlaylist(list.id, ids), 'add_success');
    },
    addToCurrent: async (ids: Ids) => {
      await send(HopeConfig.addMusicToCurrent(ids), 'add_success');
    },
    deleteSong: async (id: string | number, listId: string | number) => {
      const yes = await confirm({ title: t('delete_song'), content: t('confirm_delete_song'), danger: true });
      return yes && send(HopeConfig.deleteMusic([id], listId), 'del_success', 'songs');
    },
    deleteSongs: async (ids: Ids, listId: string | number) => {
      const content = t('confirm_delete_selected_songs', { count: ids.length });
      const yes = await confirm({ title: t('delete_song'), content, danger: true });
      return yes && send(HopeConfig.deleteMusic(ids, listId), 'delete_success', 'songs');
    },
  };
}
