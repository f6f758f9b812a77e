import { checkParseJson } from '#/core/format/check';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { firstText } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import type { Group } from '../library/BrowsePage';
import { songsIn } from '../songRow';
import { folder, readNodes } from './nodes';

type Rows = Parameters<typeof readNodes>[3];

/** The folders inside of one, as chips that each load their own page by page. */
export async function askGroups(read: ReadHost, id: string | number | undefined, rows: (id?: string | number) => Rows, source?: number) {
  const nodes = songsIn(checkParseJson(await read(folder(id, source)({ begin: 0, size: 20 }))).nodeList);
  return nodes.map((node): Group => {
    const nodeId = idIn(node, 'id');
    return { label: firstText(node, 'name'), load: (readMore, page) => readNodes(readMore, folder(nodeId, source), page, rows(nodeId)) };
  });
}
