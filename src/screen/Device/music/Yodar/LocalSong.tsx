import { checkParseInt } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { firstText } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import { playSongId } from '#/device/musicSelect';
import type { ParamsOf } from '#/navigation/goTo';
import { FolderPage } from '../library/FolderPage';
import type { SongRow } from '../songRow';
import { folder, readNodes, Source } from './nodes';

const ROOT = 0;
const IS_FOLDER = 1;

export default function LocalSong({ params: { deviceId } }: { params: ParamsOf<'LocalSong'> }) {
  return (
    <FolderPage
      deviceId={deviceId}
      load={(read, page, id = ROOT, open) => {
        const rows = (nodes: Parameters<Parameters<typeof readNodes>[3]>[0]) =>
          nodes.map((node): SongRow => {
            const title = firstText(node, 'name');
            return checkParseInt(node.type) === IS_FOLDER
              ? { title, glyph: 'folder', opens: true, onPress: () => open({ id: idIn(node, 'id'), name: title }) }
              : { title, glyph: 'song', onPress: () => applyWrites(deviceId, playSongId(node.id, id, Source.storage)) };
          });
        return readNodes(read, folder(id, Source.storage), page, rows, id === ROOT ? 100 : 20);
      }}
    />
  );
}
