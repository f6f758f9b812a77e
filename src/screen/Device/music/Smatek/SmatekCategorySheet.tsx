import { firstText } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import type { ParamsOf } from '#/navigation/goTo';
import { CategoryPage, firstChosen } from '../library/CategoryPage';
import { smatek } from '../library/families/smatek';
import { songsIn } from '../songRow';

export default function SmatekCategorySheet({ params: { deviceId } }: { params: ParamsOf<'SmatekCategorySheet'> }) {
  return (
    <CategoryPage
      deviceId={deviceId}
      ask={async (read) => {
        const groups = songsIn(await read({ funNo: 'getCategorySongListLabel' })).map((group) => ({
          name: firstText(group, 'groupName'),
          items: songsIn(group.labelInfo).map((label) => ({ id: idIn(label, 'id') ?? '', name: firstText(label, 'name') })),
        }));
        return firstChosen(groups);
      }}
      load={async (read, page, categoryId) => {
        const sheets = songsIn(await read({ funNo: 'getCategorySongListLabelDetail', categoryId, page: page - 1, pageSize: 18 }));
        // Only an empty page is the last.
        return { items: sheets.map((sheet) => smatek.folderRow(deviceId, sheet, 'sheet')), more: sheets.length > 0 };
      }}
    />
  );
}
