import { checkParseInt, checkParseJson } from '#/core/format/check';
import type { ReadHost } from '#/core/music/useHostAnswer';
import type { Song } from '#/device/musicInfo';
import { yodar, YodarList } from '../library/families/yodar';
import { songsIn, type SongRow } from '../songRow';

/** The libraries of the host, by the value of `source`. */
export const Source = { storage: 0, radio: 1, internetRadio: 3, service: 5 } as const;

type Range = { begin: number; size: number };
type Id = string | number | undefined;

/** A folder of a library. Every list of this host is asked for and answered in the same way. */
export const folder =
  (id: Id, source: number = Source.service) =>
  (range: Range) => ({ funNo: 'folder', id, ...range, source });

/** The main folder of the music service. */
export const rootFolder = {
  request: folder(0)({ begin: 0, size: 10 }),
  parse: (content: string): Song[] => songsIn(checkParseJson(content).nodeList),
  strict: true,
};

export const builtInList =
  (name: 'like' | 'history' | 'all', source: number = Source.service) =>
  (range: Range) => ({ funNo: 'musiclist', name, ...range, source });

export const ownLists = (range: Range) => ({ funNo: 'album_list', ...range, type: 'list' });

type Rows = (nodes: readonly Song[], listId: Id) => SongRow[];

/** One page of a list. */
export async function readNodes(read: ReadHost, request: (range: Range) => object, page: number, rows: Rows, size = 20) {
  const begin = (page - 1) * size;
  const answer = checkParseJson<{ id?: Id; nodeList?: unknown; total?: unknown }>(await read(request({ begin, size })));
  const nodes = songsIn(answer.nodeList);
  return { items: rows(nodes, answer.id), more: nodes.length > 0 && checkParseInt(answer.total) >= begin + size };
}

export const songRows =
  (deviceId: string, kind: number = YodarList.library, id?: Id): Rows =>
  (nodes, listId) =>
    nodes.map((node) => yodar.songRow(deviceId, node, { kind, id: id ?? listId }));

export const folderRows =
  (deviceId: string, round = false): Rows =>
  (nodes) =>
    nodes.map((node) => ({ ...yodar.folderRow(deviceId, node, 'folder'), round }));
