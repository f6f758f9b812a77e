import { useRef, type ReactNode } from 'react';

import type { Page, Pages } from '#/core/loading/pager';
import { useHostPages, type ReadHost } from '#/core/music/useHostAnswer';
import type { DeviceRecord } from '#/service/records';
import type { Topics } from '#/service/row';
import { SongList } from '../SongList';
import type { SongRow } from '../songRow';
import { useMusicInfo } from '../useMusicHost';
import { SheetGrid } from './SheetGrid';

/** Loads one page; the first is 1. `again`: the user wants it fresh. */
type Load<Row> = (read: ReadHost, page: number, again: boolean) => Promise<Page<Row>>;

/** A list of a host. */
export type HostList = {
  load: Load<SongRow>;
  /** Cards in place of rows. */
  grid?: boolean;
  /** What plays is marked: the row whose id is that of the song, or its title. */
  marks?: 'id' | 'title';
  emptyText?: string;
  /** In place of a row's own action, as where one is chosen. */
  onPress?: (row: SongRow) => unknown;
  /** Marks the chosen row. An empty text marks none yet. */
  chosenId?: string;
  renderEnd?: (row: SongRow, listed: readonly SongRow[]) => ReactNode;
  shows?: Topics;
};

export function useHostRows<Row = SongRow>(deviceId: string, load: Load<Row>, shows?: Topics) {
  const loaded = useRef(false);
  return useHostPages(
    deviceId,
    async (read, page) => {
      const rows = await load(read, page, loaded.current);
      loaded.current = true;
      return rows;
    },
    [],
    { shows, strict: true },
  );
}

type Props = Omit<HostList, 'load' | 'shows'> & {
  device: DeviceRecord;
  pages: Pages<SongRow> & { reload: () => Promise<unknown>; loadMore: () => void };
};

/** Rows or cards that have been loaded. */
export function ShownRows({ grid, marks, device, ...rest }: Props) {
  if (grid) return <SheetGrid {...rest} />;
  return marks ? <MarkedRows {...rest} device={device} marks={marks} /> : <SongList {...rest} />;
}

function MarkedRows({ device, marks, ...rest }: Omit<Props, 'grid'> & { marks: 'id' | 'title' }) {
  const { info } = useMusicInfo(device);
  return <SongList {...rest} playingId={info[marks]} />;
}

/** Another list needs another `key`. */
export function HostRows({ device, load, shows, ...look }: HostList & { device: DeviceRecord }) {
  return <ShownRows {...look} device={device} pages={useHostRows(device.uuid, load, shows)} />;
}
