import { useState } from 'react';
import type { Page } from '#/core/loading/pager';
import type { ReadHost } from '#/core/music/useHostAnswer';
import { useText } from '#/locales/text';
import type { SongRow } from '../songRow';
import { useRouteHost } from '../useRouteHost';
import { ChipRow } from './ChipRow';
import { HostRows } from './HostRows';
import { LibraryPage } from './LibraryPage';

/** The root has no id. */
type Folder = { id?: string | number; name: string };

type Props = {
  deviceId: string;
  load: (read: ReadHost, page: number, folderId: Folder['id'], open: (folder: Folder) => void) => Promise<Page<SongRow>>;
};

/** The music on a host's own storage, folder by folder. The path stands above, and leads back. */
export function FolderPage({ deviceId, load }: Props) {
  const t = useText();
  const device = useRouteHost(deviceId);
  const [path, setPath] = useState<{ folders: readonly Folder[]; taps: number }>({ folders: [], taps: 0 });
  const { folders, taps } = path;
  const open = (folder: Folder) => setPath((last) => ({ folders: [...last.folders, folder], taps: last.taps + 1 }));
  return (
    <LibraryPage device={device}>
      <ChipRow
        names={[t('root_directory'), ...folders.map(({ name }) => name)]}
        index={folders.length}
        onIndex={(depth) => setPath({ folders: folders.slice(0, depth), taps: taps + 1 })}
      />
      <HostRows key={taps} device={device} load={(read, page) => load(read, page, folders.at(-1)?.id, open)} />
    </LibraryPage>
  );
}
