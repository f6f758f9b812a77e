import { checkParseInt, checkParseJson } from '#/core/format/check';
import { firstText } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import type { ParamsOf } from '#/navigation/goTo';
import { CategoryPage, firstChosen } from '../library/CategoryPage';
import { backAudio } from '../library/families/backAudio';
import { songsIn } from '../songRow';

const PAGE_SIZE = 18;

export default function BackCategorySheet({ params: { deviceId } }: { params: ParamsOf<'BackCategorySheet'> }) {
  return (
    <CategoryPage
      deviceId={deviceId}
      ask={async (read) => {
        const groups = songsIn(checkParseJson(await read({ type: 'DissCategory' })).categories).map((group) => ({
          name: firstText(group, 'categoryGroupName'),
          items: songsIn(group.items).map((item) => ({ id: idIn(item, 'categoryId') ?? '', name: firstText(item, 'categoryName') })),
        }));
        return firstChosen(groups);
      }}
      load={async (read, pageNum, Id) => {
        const answer = checkParseJson(await read({ type: 'Diss', Id, pageNum, pageSize: PAGE_SIZE, sort: 2 }));
        const items = songsIn(answer.list).map((sheet) => backAudio.folderRow(deviceId, sheet, 'sheet'));
        return { items, more: items.length > 0 && checkParseInt(answer.sum) > pageNum * PAGE_SIZE };
      }}
    />
  );
}
