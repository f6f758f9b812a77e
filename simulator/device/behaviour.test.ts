import { expect, test } from 'vitest';
import { functionsOf } from '#/device/functions';
import { allPageTypes, kindOf, type PageType } from '#/device/kinds';
import { funEntries, toFunKey, type FunKey } from '#/service/funKey';
import type { FunEntry, FunValues } from '#/service/records';
import { makeWorld } from '../homes';
import { gasHeater } from './appliances/gasHeater';
import { funOf, written, type Behaviour } from './behaviour';
import { climate } from './climate';
import { autoDoor, curtain, DOOR_OPEN_MS, TRAVEL_MS } from './curtain';
import { light } from './light';
import { lock, RELOCK_MS } from './lock';
import { makeDevices, type Variant } from './make';
import { media } from './media';
import { sequencer } from './power';
import { PULSE_MS, withPulses } from './pulse';
import { ARMING_MS, security } from './security';

const world = makeWorld();

function allows({ canRead, valType, validVals, minVal = -Infinity, maxVal = Infinity }: FunEntry, value: string | undefined) {
  if (!canRead || value === undefined) return !canRead && value === undefined;
  if (valType === '2') return validVals?.includes(value);
  return valType !== '4' || (Number(value) >= Number(minVal) && Number(value) <= Number(maxVal));
}

test('every kind can be made, with values that its own descriptors allow', () => {
  const wrong = allPageTypes.flatMap((kind) => {
    const [{ funs, values }] = makeDevices(world, kind, kind);
    const facts = functionsOf(kind);
    const wellFormed = (key: FunKey) => facts[key]?.form !== 'json' || typeof JSON.parse(values[key] ?? '{}') === 'object';
    return funs.filter((fun) => !allows(fun, values[fun.funNo]) || !wellFormed(fun.funNo)).map(({ funNo }) => `${kind}.${funNo}`);
  });
  expect(wrong).toEqual([]);
});

test('an unknown kind looks plain', () => {
  for (const unknown of ['toaster', 'constructor', undefined])
    expect(kindOf(unknown)).toMatchObject({ body: 'base', look: { hideSwitch: true } });
});

/** "key=value" is a write, a number is time that passes. */
type Event = string | number;
const status = (status: number, type: number) => JSON.stringify({ status, type });

// prettier-ignore
const stories: [string, Behaviour, PageType, Variant, Event[], FunValues, 'moving'?][] = [
  ['a brightness switches a light on', light, 'ajustlight', {}, ['bright=40'], { switch: 'true', lastbright: '40' }],
  ['brightness 0 switches it off', light, 'ajustlight', {}, ['bright=40', 'bright=0'], { switch: 'false', lastbright: '40' }],
  ['it comes back as it was', light, 'templight', {}, ['bright=40', 'switch=false', 'switch=true'], { bright: '40' }],
  ['so does one with gears', light, 'ajustlight', { funs: 'switch dimgear lastdimgear' }, ['dimgear=2', 'switch=false', 'switch=true'], { dimgear: '2' }],
  ['one without a memory keeps its level', light, 'hsvlight', {}, ['bright=40', 'switch=false'], { bright: '40', switch: 'false' }],
  ['a colour comes back', light, 'colorlight', {}, ['rgb=#102030', 'rgb=#000000', 'switch=true'], { rgb: '#102030', lightmode: '3' }],
  ['a temperature leaves colour for white', light, 'colorlight', {}, ['rgb=#102030', 'temp=4000'], { lightmode: '1', bright: '80' }],
  ['deep dimming lights a lamp', light, 'ajustlight', { funs: 'switch bright lastbright power_level' }, ['power_level=1'], { switch: 'true', bright: '80' }],
  ['a colour ends an effect', light, 'zy_light_control', {}, ['effect=2', 'color=3'], { effect: '0', hue2: '212' }],
  ['the last gang takes the whole with it', light, 'multi_light', {}, ['switch2=true', 'switch2=false'], { switch: 'false' }],
  ['a curtain travels', curtain, 'defaulthorcurtain', {}, ['status=2', TRAVEL_MS / 2], { position: '50' }, 'moving'],
  ['stops on command', curtain, 'defaulthorcurtain', {}, ['status=2', TRAVEL_MS / 4, 'status=0', TRAVEL_MS], { position: '25' }],
  ['turns, and ends where it is sent', curtain, 'win_hor', {}, ['status=2', TRAVEL_MS / 2, 'position=10', TRAVEL_MS], { position: '10' }],
  ['it opens no further than its range', curtain, 'defaulthorcurtain', { facts: { position: { min: 10 } }, values: { position: '50' } }, ['status=1', TRAVEL_MS], { position: '10' }],
  ['slats turn while it stands', curtain, 'anglevercurtain', {}, ['angle=90', TRAVEL_MS / 2], { angle: '50', position: '0' }, 'moving'],
  ['a screen says that it runs', curtain, 'elecscreen', {}, ['status=2', TRAVEL_MS - 1], { status: '2' }, 'moving'],
  ['and that it has arrived', curtain, 'elecscreen', {}, ['status=2', TRAVEL_MS], { status: '0' }],
  ['a door closes by itself', autoDoor, 'common_auto_door', {}, ['switch=true', DOOR_OPEN_MS], { switch: 'false' }],
  ['a pulse acts once and falls back', withPulses(media), 'pdw', {}, ['volplus=true', PULSE_MS], { vol: '32', volplus: 'false' }],
  ['a sequencer takes a part and reports the whole', sequencer, 'seqpower', {}, ['channelswitch={"0":false}', 'channelswitch={"3":true}'], { channelswitch: '{"1":false,"2":false,"3":true,"4":false}' }],
  ['two motors run apart', curtain, 'daynightcurtain', {}, ['day_status=2', 'night_position=20', TRAVEL_MS], { day_position: '100', night_position: '20' }],
  ['a heated room warms slowly', climate, 'defaultfloorheat', {}, ['switch=true', 20_000], { curtemp: '22' }, 'moving'],
  ['up to what is set', climate, 'defaultfloorheat', {}, ['switch=true', 1e6], { curtemp: '24' }],
  ['and cools when it is off', climate, 'defaultfloorheat', {}, ['switch=true', 1e6, 'switch=false', 1e6], { curtemp: '21' }],
  ['cooling never warms', climate, 'defaultaircon', {}, ['switch=true', 1e6], { curtemp: '21' }],
  ['a lock opens', lock, 'dsmlock', {}, ['lock_state=true', RELOCK_MS - 1], { status: 'true' }, 'moving'],
  ['and falls shut', lock, 'defaultlock', {}, ['status=true', RELOCK_MS], { status: 'false' }],
  ['an alarm gives time to leave', security, 'defaultsecurity', {}, [`status=${status(1, 2)}`, 1000], { time: '{"defence":29,"alarm":0}' }, 'moving'],
  ['then is armed', security, 'defaultsecurity', {}, [`status=${status(1, 2)}`, ARMING_MS], { status: status(2, 2) }],
  ['unless called off', security, 'defaultsecurity', {}, [`status=${status(1, 2)}`, `status=${status(0, 2)}`, ARMING_MS], { status: status(0, 2) }],
  ['water gets the temperature of its mode', gasHeater, 'kavra_gasheater', {}, ['cloud_mode=0'], { temp_set: '55' }],
  ['also one that the user has set', gasHeater, 'kavra_gasheater', {}, ['cus_tem=44', 'cloud_mode=6'], { temp_set: '44' }],
  ['volume stops at its end', media, 'commonpoweramp', { funs: 'vol volplus' }, ['vol=99', 'volplus=true'], { vol: '100' }],
];

test.each(stories.map((story) => [story[0], story] as const))('%s', (_, [, behaviour, kind, variant, events, values, moving]) => {
  const [device] = makeDevices(world, kind, kind, variant);
  let again;
  for (const event of events) {
    const [funNo = '', funVal = ''] = String(event).split('=');
    const write = typeof event === 'string' ? { funNo: toFunKey(funNo), funVal } : undefined;
    const step = behaviour(device, write, write ? 0 : Number(event));
    device.values = { ...written(device, write), ...Object.fromEntries(funEntries(step.values).filter(([key]) => funOf(device, key))) };
    device.inner = step.inner ?? device.inner;
    again = step.again;
  }
  expect(device.values).toMatchObject(values);
  expect(again !== undefined).toBe(moving === 'moving');
});
