// The tuner of a host: the stations that it has stored, and the one that it plays.
import type { FunValues } from '#/service/records';
import { membersOf, type State, type Step, type Write } from '../../device/behaviour';
import { stateOf } from '../../state';
import { stations } from '../catalogue';
import { songOf, songValues } from '../player';

export type Station = (typeof stations)[number];

export type Radio = {
  /** The values of `source` at which the tuner plays, and that of the library. */
  sources: string[];
  library: string;
  /** The id of the station in a play command, if it asks for one. */
  select: (command: Record<string, unknown>) => unknown;
  say: (station: Station | undefined) => FunValues;
};

/** The last station has yet to be found. */
export const storedStations = stateOf((_device: State) => ({ all: stations.slice(0, -1) }));

export const findStations = (device: State) => void (storedStations(device).all = stations.slice());

export function forgetStation(device: State, id: unknown) {
  const stored = storedStations(device);
  const left = stored.all.filter((station) => station.id !== Number(id));
  const isKnown = left.length < stored.all.length;
  stored.all = left;
  return isKnown;
}

export const megahertz = ({ freq }: Station) => freq.toFixed(1);

/** Undefined while the host plays from anything else. */
export function playRadio({ sources, library, select, say }: Radio, device: State, write?: Write): Step | undefined {
  const { funNo = '', funVal = '' } = write ?? {};
  const { all } = storedStations(device);
  const source = funNo === 'source' ? funVal : (device.values.source ?? library);
  const chosen = funNo === 'musicselect' ? select(membersOf(funVal)) : undefined;
  if (!sources.includes(source) && chosen === undefined) return undefined;
  if (funNo === 'musicselect' && chosen === undefined) return undefined;

  const by = funNo === 'next' ? 1 : funNo === 'prev' ? all.length - 1 : 0;
  const at = chosen === undefined ? (device.inner.station ?? 0) + by : all.findIndex(({ id }) => id === Number(chosen));
  const station = Math.max(0, at) % Math.max(1, all.length);
  const values = { ...say(all[station]), ...(sources.includes(source) ? undefined : { source: sources[0] ?? '' }) };
  return { values: { ...values, ...(chosen !== undefined && { playstatus: 'true' }) }, inner: { ...device.inner, station } };
}

/** A host that turns from its radio to its library tells its song again. */
export function leaveRadio({ sources, library }: Radio, device: State, write: Write | undefined, inner: State['inner']): FunValues {
  const selects = write?.funNo === 'musicselect';
  if (!sources.includes(device.values.source ?? '') || !(selects || write?.funNo === 'source')) return {};
  return { ...songValues(device.pageType, songOf(device, inner)), ...(selects && { source: library }) };
}
