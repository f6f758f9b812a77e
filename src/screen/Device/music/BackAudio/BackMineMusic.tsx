import { invalidate } from '#/core/events/changes';
import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { useHostAnswer } from '#/core/music/useHostAnswer';
import { firstText, type Song } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { askSheetName } from '../library/askSheetName';
import { toastResult } from '../library/change';
import { backAudio, changeBackAudio } from '../library/families/backAudio';
import { MinePage } from '../library/MinePage';
import { ownSheet } from '../library/ownSheet';
import { sheetLists } from '../sheetLists';
import { songsIn, type SongRow } from '../songRow';
import { accountQuestion } from './account';
import { PAGE_SIZE, readSongs } from './songs';

const OWN_SHEETS = 1;

export default function BackMineMusic({ params: { deviceId, userInfo } }: { params: ParamsOf<'BackMineMusic'> }) {
  const t = useText();
  const asked = useHostAnswer(deviceId, accountQuestion, !userInfo);
  const user = userInfo ?? asked.data ?? {};
  const isMember = checkParseInt(user.vipType) === 1;

  async function change(command: object) {
    const done = await toastResult(changeBackAudio(deviceId, command));
    if (done) invalidate('playLists');
    return done;
  }
  const sheetRow = (sheet: Song) => {
    const listId = sheet.playListId;
    return ownSheet(backAudio.folderRow(deviceId, sheet, 'own'), {
      rename: (listName) => void change({ type: 'renameFavoriteList', listId, listName }),
      remove: () => void change({ type: 'delFavoriteList', listId }),
    });
  };
  const favourites = (sets: Song): SongRow[] => [
    ...songsIn(sets.cloudDissSetList).map((sheet) => backAudio.folderRow(deviceId, sheet, 'favouriteSheet')),
    ...songsIn(sets.cloudNetRadioSetList).map((station) => backAudio.folderRow(deviceId, station, 'station')),
    ...songsIn(sets.cloudSingerSetList).map((singer) => backAudio.folderRow(deviceId, singer, 'singer')),
  ];

  return (
    <MinePage
      deviceId={deviceId}
      account={{
        picture: firstText(user, 'pic'),
        name: firstText(user, 'userName'),
        member: isMember,
        note: isMember ? firstText(user, 'vipEndTime').slice(0, 10) : '',
      }}
      tabs={[
        {
          label: t('local_fav'),
          shows: 'playLists',
          load: async (read) => ({
            items: favourites(sheetLists.backFavourites.parse(await read(sheetLists.backFavourites.request))),
            more: false,
          }),
        },
        {
          label: t('local_playList'),
          emptyText: t('combined_no_yet_playlist'),
          shows: 'playLists',
          load: async (read) => ({
            items: sheetLists.backLocal.parse(await read(sheetLists.backLocal.request)).map(sheetRow),
            more: false,
          }),
        },
        {
          label: t('recently_played1'),
          load: (read, pageNum) =>
            readSongs(
              deviceId,
              read,
              { type: 'History', mediaSrc: 'cloudMusic', pageNum, pageSize: PAGE_SIZE },
              { songs: 'mediaList', total: 'total' },
              { kind: 'recent' },
              pageNum,
            ),
        },
      ]}
      onAdd={async () => {
        const listName = await askSheetName();
        return listName && (await change({ type: 'addFavoriteList', listName })) ? OWN_SHEETS : undefined;
      }}
      onExit={() => applyWrites(deviceId, [{ funNo: 'qqmusic_status', value: false, sendOnly: true }])}
    />
  );
}
