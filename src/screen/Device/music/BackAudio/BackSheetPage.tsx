import { checkParseJson } from '#/core/format/check';
import type { ParamsOf } from '#/navigation/goTo';
import { BrowsePage } from '../library/BrowsePage';
import { backAudio } from '../library/families/backAudio';
import { songsIn } from '../songRow';

/** The top lists. */
export default function BackSheetPage({ params: { deviceId } }: { params: ParamsOf<'BackSheetPage'> }) {
  return (
    <BrowsePage
      grid
      deviceId={deviceId}
      load={async (read) => {
        const groups = songsIn(checkParseJson(await read({ type: 'TopList' })).TopListCate);
        const items = groups.flatMap(({ List }) => songsIn(List)).map((sheet) => backAudio.folderRow(deviceId, sheet, 'topList'));
        return { items, more: false };
      }}
    />
  );
}
