import { useEffect } from 'react';
import { invalidate } from '#/core/events/changes';
import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import { applyWrites, type Write } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { isSingleChannel } from '#/device/music';
import { firstText, type Song } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { askSheetName } from '../library/askSheetName';
import { changeYodar, yodar, YodarList, YodarOption } from '../library/families/yodar';
import { MinePage, type MineTab } from '../library/MinePage';
import { ownSheet } from '../library/ownSheet';
import { builtInList, ownLists, readNodes, songRows } from './nodes';
import { useListChanges } from '../useListChanges';

const askAccount: Write = { funNo: 'qqmusic_vip', value: true, sendOnly: true };

export default function MineMusic({ params: { deviceId } }: { params: ParamsOf<'MineMusic'> }) {
  const t = useText();
  const values = useDeviceFunValMap(deviceId);
  const user = checkParseJson(values.qqmusic_vip);
  const isService = isSingleChannel(values);
  useEffect(() => void applyWrites(deviceId, [askAccount], { silent: true }), [deviceId]);
  useListChanges(deviceId);

  async function change(command: object) {
    if (await changeYodar(deviceId, command)) invalidate('playLists');
  }
  const sheetRow = (sheet: Song) =>
    ownSheet(yodar.folderRow(deviceId, sheet, 'own'), {
      rename: (name) => change({ option: YodarOption.rename, id: sheet.id, name }),
      remove: () => change({ option: YodarOption.remove, id: sheet.id }),
    });

  const favourites: MineTab = {
    label: t('local_fav'),
    shows: 'playLists',
    load: (read, page) => readNodes(read, builtInList('like'), page, songRows(deviceId, YodarList.favourites)),
  };
  const own: MineTab = {
    label: t('local_playList'),
    emptyText: t('combined_no_yet_playlist'),
    shows: 'playLists',
    load: (read, page) => readNodes(read, ownLists, page, (sheets) => sheets.map(sheetRow)),
  };
  const recent: MineTab = {
    label: t('recently_played1'),
    load: (read, page) => readNodes(read, builtInList('history'), page, songRows(deviceId)),
  };

  return (
    <MinePage
      key={String(isService)}
      deviceId={deviceId}
      account={{
        picture: firstText(user, 'headPic'),
        name: firstText(user, 'user'),
        member: checkTrueOrFalse(user.isVip),
        note: firstText(user, 'yodarVipExpires').slice(0, 10),
      }}
      tabs={isService ? [own, recent] : [favourites, own, recent]}
      onAdd={async () => {
        const name = await askSheetName();
        if (name) await change({ option: YodarOption.create, name });
      }}
      onExit={() => applyWrites(deviceId, [{ funNo: 'qqmusic_quit', value: true }, askAccount])}
    />
  );
}
