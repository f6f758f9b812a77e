import { folders, type Song } from './catalogue';

const file = ({ id, title }: Song) => ({ songId: id, songName: title, pathName: `${title}.mp3` });

type Folder = { id: string; parentId: string; pathName: string; fullPath: string; songs: Song[] };

const ROOT = '-1';

/** The folders of an older host: those of the catalogue, each with one inside. */
const tree: Folder[] = folders.flatMap(({ name, songs }, index) => [
  { id: `${index + 1}`, parentId: ROOT, pathName: name, fullPath: `/${name}`, songs: songs.slice(0, 10) },
  { id: `${index + 1}0`, parentId: `${index + 1}`, pathName: 'Live', fullPath: `/${name}/Live`, songs: songs.slice(10) },
]);

export function folderOf(folderId = ROOT) {
  const here = tree.find(({ id }) => id === folderId);
  if (!here && folderId !== ROOT) return undefined;
  return {
    id: folderId,
    parentId: here?.parentId ?? ROOT,
    fullPath: here?.fullPath ?? '/',
    folderList: tree.filter(({ parentId }) => parentId === folderId).map(({ id, pathName }) => ({ id, pathName })),
    fileList: (here?.songs ?? []).map(file),
  };
}
