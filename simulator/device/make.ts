import { functionsOf, type FunctionFacts } from '#/device/functions';
import { getCategoryByCid } from '#/device/categories';
import { kindOf, type PageType } from '#/device/kinds';
import { toFunKey, type ByFun, type FunKey } from '#/service/funKey';
import type { FunEntry, FunValues } from '#/service/records';
import { applyQuirks } from '../quirks/devices';
import { newId, type Commands, type Device, type Door, type Fun, type Traits, type World } from '../world';
import { simulatedKind, type OwnFunctions } from './family';
import { funNames, someChoices, usualFacts, usualReadings, usualValues } from './usual';

/** How one device differs from the usual one of its kind. */
export type Variant = Traits & {
  /** The keys of its functions, with blanks between. */
  funs?: string;
  /** Its own ranges and choices, by key. With `access` and `form`, also a function that its kind doesn't list. */
  facts?: ByFun<Partial<FunctionFacts>>;
  /** Functions that only its maker knows. `value` is the initial one. */
  ownFuns?: OwnFunctions;
  values?: FunValues;
  door?: Door;
  commands?: Commands;
  properties?: Record<string, string>;
};

const CHANNELS = ['1', '2', '3', '4'];
const valTypes = { flag: '1', press: '1', choice: '2', color: '3', text: '3', json: '3', int: '4', number: '4' };
const blankValues = { flag: 'false', press: '', color: '#FF8A3D', text: '', json: '{}' };

export const spoken = (key: string) => key.replaceAll('_', ' ').replace(/^./, (first) => first.toUpperCase());

function entryOf(funNo: FunKey, { access, form, min, max, step = 1, unit, choices = someChoices }: FunctionFacts, name?: string): Fun {
  const entry = {
    funNo,
    funNoName: name ?? (unit === 'K' ? 'Colour temperature' : (funNames[funNo] ?? spoken(funNo))),
    canRead: access !== 'w',
    canControl: access !== 'r',
    valType: valTypes[form],
    unit,
  };
  if (form === 'flag') return { ...entry, funVals: { true: 'On', false: 'Off' }, validVals: ['true', 'false'] };
  if (form === 'choice') {
    const funVals = Object.fromEntries(Object.entries(choices).flatMap(([value, meaning]) => (meaning ? [[value, spoken(meaning)]] : [])));
    return { ...entry, funVals, validVals: Object.keys(choices) };
  }
  // The limits of a hue code are hexadecimal text.
  if (form === 'color' && max !== undefined) return { ...entry, minVal: (min ?? 0).toString(16), maxVal: max.toString(16) };
  if (form !== 'int' && form !== 'number') return entry;
  // A setting without a unit is a level; times and readings have no natural end.
  const maxVal = max ?? (access !== 'r' && (!unit || unit === '%') ? 100 : undefined);
  return { ...entry, minVal: min ?? (maxVal === undefined ? undefined : 0), maxVal, step, scale: String(step).split('.')[1]?.length ?? 0 };
}

function firstValue({ form }: FunctionFacts, { validVals, unit, minVal = 0, maxVal = Infinity }: FunEntry, usual: string | undefined) {
  if (form === 'choice') return validVals?.find((value) => value === usual) ?? validVals?.[0] ?? '';
  if (form !== 'int' && form !== 'number') return usual ?? blankValues[form];
  return String(Math.min(Math.max(Number(usual ?? usualReadings[unit ?? '']) || 0, Number(minVal)), Number(maxVal)));
}

function makeOf(pageType: PageType, { funs: keys = simulatedKind(pageType).funs, facts: ownFacts = {}, ownFuns }: Variant) {
  const kind = simulatedKind(pageType);
  const known = new Map(
    Object.entries({ ...functionsOf(pageType), ...kind.ownFuns, ...ownFuns }).flatMap(([key, facts]) =>
      (key.includes('{n}') ? CHANNELS : ['']).map((channel) => [key.replace('{n}', channel), facts] as const),
    ),
  );
  const values: FunValues = {};
  const funs = (keys === undefined ? [...known.keys()] : (keys.match(/\S+/g) ?? [])).map((named) => {
    const key = toFunKey(named);
    const listed = known.get(key) ?? functionsOf(pageType)[key.replace(/\d+/, '{n}')];
    const { access, form, value, ...rest }: Partial<OwnFunctions[string]> = {
      ...listed,
      ...usualFacts[key],
      ...kind.facts?.[key],
      ...ownFacts[key],
    };
    if (!access || !form) throw new Error(`A device of the kind ${pageType} has no function ${key}.`);
    const facts = { access, form, ...rest };
    const entry = entryOf(key, facts, kind.funNames?.[key]);
    if (entry.canRead) values[key] = firstValue(facts, entry, kind.values?.[key] ?? value ?? usualValues[key]);
    return entry;
  });
  return { funs, values };
}

/** The icon that a new device comes with: in lists, what its tile shows. */
function iconOf(pageType: PageType) {
  const { look, category } = kindOf(pageType);
  const picture = look.defaultImage ?? look.deviceTrueImg;
  if (picture === 'InfraOn') return 'list_block_sensor_infra';
  if (picture?.includes('window')) return 'list_block_win';
  return look.iconName ?? look.falseName ?? picture ?? getCategoryByCid(category)?.iconIndex;
}

/** The local host reaches what is wired or in its radio network. */
const localBodies = ['light', 'curtain', 'window', 'climate', 'freshAir'];

/** A device of any kind and, after it, the devices that it is made of. */
export function makeDevices(world: World, pageType: PageType, name: string, variant: Variant = {}): [Device, ...Device[]] {
  const { funs: keys, facts, ownFuns, values: own, properties = {}, ...traits } = structuredClone(variant);
  const { funs, values } = makeOf(pageType, { funs: keys, facts, ownFuns });
  const { category, body } = kindOf(pageType);
  const deviceId = newId(world);
  const supportLocal = traits.supportLocal ?? localBodies.includes(body);
  const device: Device = {
    deviceId,
    name,
    pageType,
    categoryId: category ?? '',
    iconIndex: iconOf(pageType),
    online: true,
    canControl: true,
    openDeviceId: `open-${deviceId}`,
    supportLocal,
    cDevId: supportLocal ? `9${deviceId}` : undefined,
    ...traits,
    funs,
    values: { ...values, ...own },
    inner: {},
    properties: { ...simulatedKind(pageType).properties, ...properties },
  };
  applyQuirks(world, device);
  const parts = (simulatedKind(pageType).parts ?? []).map((part) => {
    const within = { parentId: deviceId, roomId: device.roomId, hideStatus: true };
    const [made] = makeDevices(world, part.kind, `${name}, ${part.name}`, { ...part.variant, ...within });
    if (part.property) device.properties[part.property] = made.deviceId;
    return made;
  });
  return [device, ...parts];
}
