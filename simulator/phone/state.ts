import * as facilities from './facilities';
import type { Facility, Setting } from './facility';

type SettingsOf<Each> = Each extends { settings: infer Settings } ? Settings : never;
type Merged<Union> = (Union extends unknown ? (each: Union) => void : never) extends (all: infer All) => void ? All : never;
type Settings = Merged<SettingsOf<(typeof facilities)[keyof typeof facilities]>>;

/** The settings of all facilities, side by side. */
export type PhoneState = { [Name in keyof Settings]: Settings[Name] extends Setting<infer Value> ? Value : never };

/** In the order of the operator page. */
const ordered = new Set<Facility>([facilities.system, facilities.network, facilities.permissions, ...Object.values(facilities)]);

export const settings = new Map([...ordered].flatMap((facility) => Object.entries(facility.settings ?? {})));

export const initialState = () => Object.fromEntries([...settings].map(([name, { initial }]) => [name, initial])) as PhoneState;

/** The state after a change. Throws on a name or a value that the phone doesn't have. */
export function changed(state: PhoneState, change: object): PhoneState {
  const implied = {};
  for (const [name, value] of Object.entries(change)) {
    const setting = settings.get(name);
    if (!setting) throw new Error(`The phone has no "${name}". It has ${[...settings.keys()].join(', ')}.`);
    const option = setting.options?.find((each) => each.value === value);
    if (setting.options ? !option : typeof value !== 'string')
      throw new Error(`"${name}" takes ${setting.options?.map((each) => each.value).join(', ') ?? 'a text'}.`);
    Object.assign(implied, option?.sets);
  }
  return { ...state, ...implied, ...change };
}
