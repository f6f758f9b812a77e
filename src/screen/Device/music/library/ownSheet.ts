import { systemAlert } from '#/common/overlay/confirm';
import { textNow } from '#/locales/text';
import type { SongRow } from '../songRow';
import { askSheetName } from './askSheetName';

type Changes = { rename: (name: string) => unknown; remove: () => unknown };

/** A sheet of the user's own, with a menu to rename and delete it. Both changes resolve to whether the list is to be loaded again. */
export const ownSheet = (row: SongRow, { rename, remove }: Changes): SongRow => ({
  ...row,
  actions: () => [
    {
      label: textNow('combined_edit_playlist'),
      async run() {
        const name = await askSheetName(row.title);
        return name === undefined ? false : rename(name);
      },
    },
    {
      label: textNow('combined_delete_playlist'),
      danger: true,
      run: async () => !!(await systemAlert({ content: textNow('delete_playlist_tip'), okText: textNow('ok1') })) && remove(),
    },
  ],
});
