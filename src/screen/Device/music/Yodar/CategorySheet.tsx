import { checkParseJson } from '#/core/format/check';
import { readHost } from '#/core/music/hostRequests';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { firstText, type Song } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import type { ParamsOf } from '#/navigation/goTo';
import { CategoryPage, RECOMMENDED, type CategoryGroup } from '../library/CategoryPage';
import { hasServiceLayout } from '../library/families/yodar';
import { songsIn } from '../songRow';
import { folder, folderRows, readNodes } from './nodes';

const nodesIn = (content: string) => songsIn(checkParseJson(content).nodeList);

/** One kind of host tells it by its name, the other by its address. */
const isRecommended = (group: Song) =>
  firstText(group, 'name') === RECOMMENDED || firstText(group, 'url').includes(`cloud/songList/${RECOMMENDED}/`);

export default function CategorySheet({ params: { deviceId, id } }: { params: ParamsOf<'CategorySheet'> }) {
  async function groupOf(node: Song): Promise<CategoryGroup> {
    const children = nodesIn(await readHost(deviceId, folder(idIn(node, 'id'))({ begin: 0, size: 20 })));
    const name = firstText(node, 'name');
    const items = children.map((child) => ({ id: idIn(child, 'id') ?? '', name: firstText(child, 'name') }));
    return { name, items, first: isRecommended(node) && items[0] ? { id: items[0].id, name } : undefined };
  }

  /** All groups are asked at once, and shown in their own order as they come. One that doesn't answer is left out. */
  async function ask(read: ReadHost, show: (groups: readonly CategoryGroup[]) => void) {
    const nodes = nodesIn(await read(folder(id)({ begin: 0, size: hasServiceLayout(deviceId) ? 8 : 20 })));
    const known: (CategoryGroup | undefined)[] = [];
    const shown = () => known.filter((group) => group !== undefined);
    await Promise.all(
      nodes.map(async (node, index) => {
        known[index] = await groupOf(node).catch(() => undefined);
        show(shown());
      }),
    );
    return shown();
  }

  return (
    <CategoryPage
      deviceId={deviceId}
      ask={ask}
      load={(read, page, categoryId) => readNodes(read, folder(categoryId), page, folderRows(deviceId), 18)}
    />
  );
}
