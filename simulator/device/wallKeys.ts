// The keys and relays of wall panels, and what is bound to the keys. They are hidden child devices, made when they are first asked for.
import { kindOf, type PageType } from '#/device/kinds';
import type { BindKind } from '#/device/wallPanel/bindings';
import { CategoryEnum } from '#/service/kinds';
import { stamp } from '../changes';
import { originalOf, stateOf } from '../state';
import { deviceIn, type Device, type Home, type World } from '../world';
import { keyFuns, knobFuns } from './families/wallPanels';
import { makeDevices, type Variant } from './make';

export const PanelBindType = { lighting: 1, climate: 2, curtain: 4, knob: 6 };

const CONFIRM_MS = 2000;
/** The key that never takes a relay. */
const REFUSING_KEY = 4;

/** `syncedAt` is when a local one reaches the gateway. */
export type Binding = BindKind & { uuid: string; syncedAt?: number };

/** Of a key or a wired knob. `turns` is a knob's form: the function that a way of turning drives, by bound device and way. */
export const boundOf = stateOf((_target: Device) => ({ bindings: [] as Binding[], turns: new Map<string, string>() }));

export const isKey = ({ parentId, categoryId }: Device) => !!parentId && categoryId === CategoryEnum.panel;

export const isWirelessKnob = ({ pageType }: Device) => pageType.startsWith('panel_knob_');

const childrenOf = (home: Home, { deviceId }: Device) => originalOf(home).devices.filter(({ parentId }) => parentId === deviceId);

const wirelessRelays: [name: string, kind: PageType, eid: number][] = [
  ['Relay 1', 'defaultlight', 21],
  ['Relay 2', 'defaultlight', 25],
  ['Relay 3', 'defaultlight', 26],
  ['Socket', 'commonplug', 27],
];

function install(world: World, home: Home, panel: Device) {
  const { deviceId: parentId, roomId, wirelessTag } = panel;
  const within = { parentId, roomId, wirelessTag, lastTag: 1, hideStatus: true };
  const make = (name: string, kind: PageType, eid: number, variant?: Variant) =>
    makeDevices(world, kind, `${panel.name} - ${name}`, { ...within, openDeviceId: `${parentId}_${eid}`, ...variant })[0];

  const given = childrenOf(home, panel);
  for (const [index, relay] of given.entries()) if (!relay.openDeviceId?.includes('_')) relay.openDeviceId = `${parentId}_${21 + index}`;
  const needsRelays = wirelessTag === 1 && given.length === 0 && !isWirelessKnob(panel);
  const relays = needsRelays ? wirelessRelays.map((relay) => make(...relay)) : [];

  const facts = isWirelessKnob(panel) ? knobFuns : keyFuns;
  const count = Math.min(Number(/\d+/.exec(panel.pageType)?.[0] ?? 1), 8);
  const keys = Array.from({ length: count }, (_, index) => {
    const commands = { delayMs: CONFIRM_MS, manner: index + 1 === REFUSING_KEY ? 'refuses' : 'fine' } as const;
    return make(`Key ${index + 1}`, 'panel_1_1', index + 1, { funs: Object.keys(facts).join(' '), facts, commands });
  });
  originalOf(home).devices.push(...keys, ...relays);
  stamp(originalOf(home), 'device');
}

/** A device's children. A panel's keys and relays are made when first asked for, so that homes stay as large as their plans say. */
export function installedChildren(world: World, home: Home, device: Device) {
  const isPanel = device.pageType.startsWith('panel_') && !isKey(device);
  if (isPanel && !childrenOf(home, device).some(isKey)) install(world, home, device);
  return childrenOf(home, device);
}

/** A key and a wired knob are their own only key. */
export const keysOf = (world: World, home: Home, device: Device) =>
  isKey(device) || device.pageType === 'panel_rotate' ? [device] : installedChildren(world, home, device).filter(isKey);

/** The relay that a key was given, or else the one whose number is 20 higher. */
export function relayOf(home: Home, { parentId, openDeviceId = '', properties }: Device) {
  const eid = properties.p_relay_bind_eid ?? Number(openDeviceId.split('_')[1]) + 20;
  return home.devices.find((device) => device.openDeviceId === `${parentId}_${eid}`);
}

export const panelOf = (home: Home, key: Device) => deviceIn(originalOf(home), key.parentId ?? '') ?? key;

/** The keys of a panel that the app has no drawing for take lights alone. */
export const hasFixedKind = (panel: Device) =>
  (kindOf(panel.pageType.split('_', 3).join('_')).panel ?? 'Panel_Common') === 'Panel_Common' && !isWirelessKnob(panel);

/** The kind that a key's record names. Climate keys name none. */
export function fixedKindOf(panel: Device): Partial<BindKind> {
  if (panel.pageType === 'panel_curtain') return { bindType: PanelBindType.curtain, bindKey: 'open' };
  return hasFixedKind(panel) ? { bindType: PanelBindType.lighting } : {};
}
