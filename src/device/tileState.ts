// What the square tile shows of a device, and what its switch sends.
import { checkParseFloat, checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { textNow, TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { windSpeedName } from './climate';
import { checkHasFun } from './funs';
import { kindOf } from './kinds';
import { readingOf } from './levels';
import { brightnessOf, channelOf, glows, isColorLight, isLit, toggleChannel, turn } from './light';
import { plugKey, togglePlug } from './plug';

type Device = Partial<DeviceRecord>;

const switchKey = (device: Device): FunKey =>
  device.pageType === 'defaultplug' ? plugKey(device) : (kindOf(device.pageType).look.switchName ?? 'switch');

/** For kinds whose state isn't that of their switch function. */
function ownState(device: Device, values: FunValMap) {
  const name = device.pageType;
  if (kindOf(name).body === 'light') return isLit(device, values);
  if (name === 'commonseqpower' || name === 'seqpower') return checkHasFun(device, 'standby') && checkTrueOrFalse(values.standby);
  return name === 'common_switch' ? checkTrueOrFalse(values.switch) : undefined;
}

function readsOn(device: Device, values: FunValMap) {
  const key = switchKey(device);
  if (!checkHasFun(device, key)) return false;
  return kindOf(device.pageType).look.isNum ? checkParseFloat(values[key]) !== 0 : checkTrueOrFalse(values[key]);
}

/** What a sensor's tile says while the sensor is triggered. */
const alerts: Partial<Record<string, TextKey>> = {
  doorsensor: 'separate',
  winsensor: 'separate',
  gassensor: 'triggered',
  watersensor: 'triggered',
  smokesensor: 'triggered',
  emebutton: 'triggered',
};

/** `given` is an on state that the caller knows. `plain` leaves out what only some kinds report, for the lists in a device group. */
export function tileState(
  device: Device,
  values: FunValMap,
  t: typeof textNow,
  { given, plain }: { given?: boolean; plain?: boolean } = {},
) {
  const name = device.pageType ?? '';
  const { body, look, battery } = kindOf(name);
  const alert = alerts[name.toLowerCase()];
  const known = given ?? (plain ? undefined : ownState(device, values));
  const on = known ?? readsOn(device, values);
  const hasSwitch = checkHasFun(device, switchKey(device));
  const reading = readingOf(device, values);
  const brightness = body === 'light' && !plain ? brightnessOf(device, values) : undefined;
  const windSpeed = body === 'freshAir' && !plain ? windSpeedName(device, values) : '';
  const level = brightness ? t(brightness.inGears ? 'brightness_gear' : 'brightness_percent', { value: brightness.amount }) : windSpeed;
  const saysOff = !!level && !on && (!!brightness || hasSwitch);
  const warning = alert && on ? t(alert) : '';
  const batteryKey = /^panel_knob_\d+$/.test(name) ? 'energy' : battery;
  return {
    on,
    /** Whether a sensor warns of a danger, or somebody has called for help. */
    alarming: on && alert === 'triggered',
    /**
     * Whether the texts are drawn at full strength, and not pale as for a device that is off. A device without an off state is never pale.
     */
    awake: !!reading || (known ?? (!!look.defaultColor || !hasSwitch || on)),
    switchable: hasSwitch && !look.hideSwitch,
    /** Colour of the glyph. Undefined while the device is off. */
    color: name.startsWith('panel_') ? '#D8D8D8' : (look.defaultColor ?? (on || reading ? look.trueColor : undefined)),
    iconOpacity: on && brightness ? brightness.share * 0.8 + 0.2 : 1,
    info: saysOff ? t('off') : level || warning,
    reading: reading?.text,
    badge: reading?.level,
    battery: batteryKey && checkHasFun(device, batteryKey) && !reading?.level ? checkParseInt(values[batteryKey]) : undefined,
  };
}

/** What a tap on the switch does. `seenColor` is the colour to come back to for a lamp that remembers none. `plain` as in `tileState`. */
export function toggle(device: Device, values: FunValMap, { seenColor, plain }: { seenColor?: string; plain?: boolean } = {}): Write[] {
  const { pageType = '' } = device;
  const funNo = switchKey(device);
  const on = readsOn(device, values);
  if (pageType === 'defaultplug') return togglePlug(device, values);
  if (pageType === 'commonseqpower' || pageType === 'seqpower') return [{ funNo, value: !on, hold: true }];
  if (isColorLight(device) && checkHasFun(device, 'lightmode') && checkHasFun(device, 'temp')) {
    // A lamp with further light sources than its channels restores all of them when it is switched on.
    const glowsWhenOn = glows(device, { ...values, switch: 'true' });
    return glowsWhenOn ? [{ funNo, value: !on }] : toggleChannel(device, values, channelOf(values), seenColor);
  }
  if (kindOf(pageType).body === 'light') return turn(device, values, !(plain ? on : isLit(device, values)), { shown: true, seenColor });
  return [{ funNo, value: !on }];
}
