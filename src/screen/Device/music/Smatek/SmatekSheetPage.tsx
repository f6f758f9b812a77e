import { checkParseInt } from '#/core/format/check';
import type { ParamsOf } from '#/navigation/goTo';
import { BrowsePage } from '../library/BrowsePage';
import { smatek } from '../library/families/smatek';
import { songsIn } from '../songRow';

const TOP_LISTS = 2;
const requests: Partial<Record<number, string>> = { 1: 'getTheLatestSongList', [TOP_LISTS]: 'getLeaderboard', 3: 'getTheHottestSongList' };

export default function SmatekSheetPage({ params: { deviceId, ...params } }: { params: ParamsOf<'SmatekSheetPage'> }) {
  const type = checkParseInt(params.type);
  return (
    <BrowsePage
      grid
      deviceId={deviceId}
      load={async (read, _, isRefresh) => {
        const sheets = songsIn(await read({ funNo: requests[type] ?? '', isRefresh }));
        return { items: sheets.map((sheet) => smatek.folderRow(deviceId, sheet, type === TOP_LISTS ? 'topList' : 'sheet')), more: false };
      }}
    />
  );
}
