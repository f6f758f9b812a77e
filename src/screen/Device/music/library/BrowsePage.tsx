import { useState } from 'react';
import type { ReadHost } from '#/core/music/useHostAnswer';
import type { SongRow } from '../songRow';
import { useRouteHost } from '../useRouteHost';
import { ChipRow } from './ChipRow';
import { HostRows, ShownRows, useHostRows, type HostList } from './HostRows';
import { LibraryPage } from './LibraryPage';

type Props = Omit<HostList, 'load'> & { deviceId: string };

/** One list of a host. */
export function BrowsePage({ deviceId, ...list }: HostList & { deviceId: string }) {
  const device = useRouteHost(deviceId);
  return (
    <LibraryPage device={device}>
      <HostRows {...list} device={device} />
    </LibraryPage>
  );
}

export type Chip = { label: string; load: HostList['load'] };

/** A list for each chip, loaded when the chip is chosen. */
export function ChipPage({ deviceId, chips, ...look }: Props & { chips: readonly Chip[] }) {
  const device = useRouteHost(deviceId);
  const [index, setIndex] = useState(0);
  const chip = chips[index];
  return (
    <LibraryPage device={device}>
      <ChipRow names={chips.map(({ label }) => label)} index={index} onIndex={setIndex} />
      {chip ? <HostRows {...look} key={index} device={device} load={chip.load} /> : null}
    </LibraryPage>
  );
}

/** Comes with its rows, or says how to load them. */
export type Group = { label: string } & ({ rows: readonly SongRow[] } | { load: HostList['load'] });

/** The same with chips that the host gives. When they are loaded again, the first is chosen. */
export function GroupPage({ deviceId, ask, ...look }: Props & { ask: (read: ReadHost, again: boolean) => Promise<readonly Group[]> }) {
  const device = useRouteHost(deviceId);
  const [index, setIndex] = useState(0);
  const groups = useHostRows<Group>(deviceId, async (read, _, again) => {
    const items = await ask(read, again);
    setIndex(0);
    return { items, more: false };
  });
  const group = groups.items[index];
  return (
    <LibraryPage device={device}>
      {group ? <ChipRow names={groups.items.map(({ label }) => label)} index={index} onIndex={setIndex} /> : null}
      {group && 'load' in group ? (
        <HostRows {...look} key={index} device={device} load={group.load} />
      ) : (
        <ShownRows {...look} device={device} pages={{ ...groups, items: group?.rows ?? [] }} />
      )}
    </LibraryPage>
  );
}
