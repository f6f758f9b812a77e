// The children of a wireless panel: its buttons, its relays, and which button works which relay.
import { checkParseFloat, checkParseInt, checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import type { FunValMap } from '#/core/home/values';
import type { FunKey } from '#/service/funKey';
import { CategoryEnum } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun } from '../funs';
import { kindOf } from '../kinds';

/** The button's property that holds its relay's eid. */
export const RELAY_PROPERTY = 'p_relay_bind_eid';
export const NO_RELAY = '00';

/** From the factory a button works the relay whose eid is so much higher. */
const FACTORY_OFFSET = 20;

export type WirelessPanelRelay = DeviceRecord & { eid: string };
export type WirelessPanelButton = DeviceRecord & { eid: string; relay?: WirelessPanelRelay };

/** A child's number within its panel. */
export const childEid = ({ openDeviceId }: Partial<DeviceRecord>) => String(openDeviceId ?? '').split('_')[1] || undefined;

/** The buttons' eids by their place. A damaged map counts as none. */
export function keyOrderOf(panelMap: string | undefined) {
  const { keys } = checkParseJson(panelMap);
  return Array.isArray(keys) ? keys.map((key: { matchKey?: unknown } | null) => String(key?.matchKey)) : [];
}

function relayEid({ eid, properties }: WirelessPanelButton) {
  const stored = String(properties?.[RELAY_PROPERTY] ?? '');
  if (stored === NO_RELAY || stored === '0') return undefined;
  return stored || String(Number.parseInt(eid, 10) + FACTORY_OFFSET);
}

/** The buttons in key order, each with its relay, and the relays in the given order. Children without an eid are left out. */
export function resolveRelays(children: readonly DeviceRecord[], keyOrder: readonly string[]) {
  const numbered = children.flatMap((child) => {
    const eid = childEid(child);
    return eid ? [{ ...child, eid }] : [];
  });
  const isButton = ({ categoryId }: DeviceRecord) => categoryId === CategoryEnum.panel;
  const placeOf = (eid: string) => (keyOrder.includes(eid) ? keyOrder.indexOf(eid) : keyOrder.length);
  const relays: WirelessPanelRelay[] = numbered.filter((child) => !isButton(child));
  const buttons: WirelessPanelButton[] = numbered
    .filter(isButton)
    .sort((one, other) => placeOf(one.eid) - placeOf(other.eid) || checkParseInt(one.eid) - checkParseInt(other.eid))
    .map((button) => ({ ...button, relay: relays.find(({ eid }) => eid === relayEid(button)) }));
  return { buttons, relays };
}

/** Only lights are offered for binding. */
export const isBindable = ({ categoryId }: DeviceRecord) => categoryId === CategoryEnum.light;

export const buttonOf = (buttons: readonly WirelessPanelButton[], { eid }: WirelessPanelRelay) =>
  buttons.find(({ relay }) => relay?.eid === eid);

/** A child's name without that of its panel: "Hall panel - Key 1" is "Key 1". */
export function getPanelButtonName(name = '', parentName = '') {
  if (!parentName || name === parentName || !name.includes(parentName)) return name;
  return name.replaceAll(parentName, '').replace(/^[\s-]+|[\s-]+$/g, '');
}

export const relaySwitchKey = ({ pageType }: Partial<DeviceRecord>): FunKey => kindOf(pageType).look.switchName ?? 'switch';

/** Whether its glyph has colour. What can't be switched always has. */
export function isRelayOn(relay: Partial<DeviceRecord>, values: FunValMap) {
  const key = relaySwitchKey(relay);
  if (!checkHasFun(relay, key)) return true;
  return kindOf(relay.pageType).look.isNum ? checkParseFloat(values[key]) !== 0 : checkTrueOrFalse(values[key]) && values.bright !== '0';
}
