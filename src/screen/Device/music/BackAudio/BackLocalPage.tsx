import { useRef } from 'react';
import { checkParseInt, checkParseJson } from '#/core/format/check';
import { backSong, idIn } from '#/device/musicLibrary';
import { firstText } from '#/device/musicInfo';
import type { ParamsOf } from '#/navigation/goTo';
import { FolderPage } from '../library/FolderPage';
import { playBackNewSong } from '../playBackNewSong';
import { songsIn, type SongRow } from '../songRow';
import { PAGE_SIZE } from './songs';

export default function BackLocalPage({ params: { deviceId } }: { params: ParamsOf<'BackLocalPage'> }) {
  const root = useRef<unknown>(undefined);
  return (
    <FolderPage
      deviceId={deviceId}
      load={async (read, page, folderId, open) => {
        if (folderId === undefined && page === 1) {
          const { rootDir } = checkParseJson<{ rootDir?: unknown[] }>(await read({ type: 'LocalRootDir' }));
          root.current = rootDir?.[0] ?? '';
        }
        const directoryMid = folderId ?? root.current;
        const beginIndex = (page - 1) * PAGE_SIZE;
        const answer = checkParseJson(await read({ type: 'local', beginIndex, num: PAGE_SIZE, directoryMid }));
        const folders = songsIn(answer.directoryList).map((folder): SongRow => {
          const title = firstText(folder, 'directoryName');
          return { title, glyph: 'folder', opens: true, onPress: () => open({ id: idIn(folder, 'directoryMid'), name: title }) };
        });
        const songs = songsIn(answer.mediaList).map((song): SongRow => ({
          title: backSong(song).title,
          glyph: 'song',
          onPress: () => playBackNewSong(deviceId, song, { local: true }),
        }));
        const items = [...folders, ...songs];
        return { items, more: items.length > 0 && checkParseInt(answer.total) >= page * PAGE_SIZE };
      }}
    />
  );
}
