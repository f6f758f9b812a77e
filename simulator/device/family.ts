import type { FunctionFacts } from '#/device/functions';
import { isPageType, type PageType } from '#/device/kinds';
import type { ByFun } from '#/service/funKey';
import type { FunValues } from '#/service/records';
import type { DevicePlan } from '../homes/plan';
import type { LanDevice } from '../lan';
import type { Behaviour } from './behaviour';
import * as families from './families';

/** Functions that only a device's maker knows, and the app's table of functions doesn't list. `value` is the initial one. */
export type OwnFunctions = Record<string, FunctionFacts & { value?: string }>;

/** What a family can say for all its kinds, and a kind for itself. The kind's own entry wins. */
type Defaults = {
  /** Without one, a device keeps the values that it is sent. */
  behaviour?: Behaviour;
  /** Ranges and choices that the table of functions leaves open, by function key. */
  facts?: ByFun<Partial<FunctionFacts>>;
  /** Initial values, by function key. */
  values?: FunValues;
  /** Names of functions whose key is not readable, by function key. */
  funNames?: Record<string, string>;
  /** How it answers HTTP on the home network. */
  lan?: LanDevice;
};

/** A device that comes with another. `property` is where the whole keeps its id. */
export type Part = { name: string; kind: PageType; variant?: DevicePlan[3]; property?: string };

type SimulatedKind = Defaults & {
  /** What a new one has. */
  properties?: Record<string, string>;
  parts?: Part[];
  /** Its parts get every write that it gets. */
  passesWritesOn?: boolean;
  /** The functions of the commonest model, separated by blanks. Without it, all that the table of functions lists. */
  funs?: string;
  ownFuns?: OwnFunctions;
  /** How the Showroom's device of this kind differs from a new one. */
  showroom?: DevicePlan[3];
};

/** Related kinds of devices, as the simulated home makes and runs them. Every page type belongs to exactly one family. */
export type DeviceFamily = Defaults & {
  /** Also the name of its room in the Showroom. */
  name: string;
  kinds: Partial<Record<PageType, SimulatedKind>>;
  /** Variants that the Showroom has in addition to one device of each kind. Their names are unique in that home. */
  variants?: [name: string, kind: PageType, variant: DevicePlan[3]][];
};

export const deviceFamilies: DeviceFamily[] = Object.values(families);

export const kindsOf = (family: DeviceFamily) => Object.keys(family.kinds).filter(isPageType);

const withDefaults = ({ behaviour, lan, facts, values, funNames }: Defaults, kind: SimulatedKind = {}): SimulatedKind => ({
  behaviour,
  lan,
  ...kind,
  facts: { ...facts, ...kind.facts },
  values: { ...values, ...kind.values },
  funNames: { ...funNames, ...kind.funNames },
});

const table = new Map<string, SimulatedKind>(
  deviceFamilies.flatMap((family) => kindsOf(family).map((kind) => [kind, withDefaults(family, family.kinds[kind])] as const)),
);

/** A kind's entry, with the defaults of its family. */
export const simulatedKind = (pageType: string) => table.get(pageType) ?? {};
