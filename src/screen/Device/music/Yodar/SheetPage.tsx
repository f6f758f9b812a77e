import { checkTrueOrFalse } from '#/core/format/check';
import { withOwnPictures } from '#/device/musicLibrary';
import type { ParamsOf } from '#/navigation/goTo';
import { BrowsePage } from '../library/BrowsePage';
import { hasServiceLayout } from '../library/families/yodar';
import { folder, folderRows, readNodes } from './nodes';

export default function SheetPage({ params: { deviceId, id, isRecommand } }: { params: ParamsOf<'SheetPage'> }) {
  return (
    <BrowsePage
      grid
      key={id}
      deviceId={deviceId}
      load={(read, page) => {
        // Only now: right after a link, the host's layout may not be known before its answer is there.
        const hasOwnPictures = () => page === 1 && checkTrueOrFalse(isRecommand) && !hasServiceLayout(deviceId);
        const rows = folderRows(deviceId);
        return readNodes(read, folder(id), page, (nodes) => rows(hasOwnPictures() ? withOwnPictures(nodes) : nodes, id), 18);
      }}
    />
  );
}
