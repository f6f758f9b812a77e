// What a real device would have and show, where the table of functions leaves it open.
import type { FunctionFacts } from '#/device/functions';
import type { PageType } from '#/device/kinds';
import type { FunValues } from '#/service/records';
import { pictureAt } from '../outside/media';
import { firstSongs } from './songs';

const curtain = 'status position';
const freshAir = 'switch mode windspeed intemp inhum inpm25 co2 outtemp outhum air_mesh';

/** The functions of the commonest make. A kind that is not named here has all that the table knows. */
export const usualFuns: Partial<Record<PageType, string>> = {
  defaultlight: 'switch',
  ajustlight: 'switch bright lastbright',
  templight: 'switch bright lastbright temp',
  colorlight: 'switch bright lastbright temp rgb lastcolor lightmode',
  colorlight_bw: 'switch bright lastbright temp rgb lastcolor lightmode',
  hsvlight: 'switch bright hue2 sat temp',
  multi_light: 'switch switch1 switch2 switch3',
  defaulthorcurtain: curtain,
  defaultvercurtain: curtain,
  anglehorcurtain: `${curtain} angle`,
  anglevercurtain: `${curtain} angle`,
  noposhorcurtain: 'status',
  noposvercurtain: 'status',
  elecscreen: 'status',
  double_curtain: 'status',
  defaultaircon: 'switch mode windspeed settemp curtemp hum sweep',
  defaultfloorheat: 'switch settemp curtemp hum lockingstate',
  defaultfreshair: freshAir,
  stfreshair: freshAir,
  tmsfreshair: freshAir,
  defaultlock: 'status power',
  defaultplug: 'plug_status power energy',
  commonplug: 'switch power energy',
  elecairswitch: 'switch power energy voltage electric leakage temp',
  commonpoweramp: 'switch vol mute source effect',
};

const named = (...names: string[]) => Object.fromEntries(names.map((name, value) => [value, name]));
/** No effect, 0, has no name and so no key. */
const effects = named('', 'Breathe', 'Candle', 'Sunrise');

/** For choices that each device names by itself. */
export const someChoices = named('Off', 'Low', 'Medium', 'High');

/** By key, or by kind and key. */
export const usualFacts: Record<string, Partial<FunctionFacts>> = {
  dimgear: { min: 0, max: 5 },
  power_level: { min: 0, max: 5 },
  work_mode: { choices: effects },
  'defaultlight.work_mode': { choices: named('', 'Glow', 'Flow', 'Flash', 'Pulse', 'Rainbow') },
  'templight.work_mode': { choices: named('', 'Reading', 'Party', 'Sleep') },
  color_cycle: { choices: named('Off', 'Slow', 'Fast') },
  'zy_light_control.effect': { choices: effects },
  'commonpoweramp.effect': { choices: named('Direct', 'Film', 'Music', 'Night') },
  'commonpoweramp.source': { choices: named('HDMI 1', 'HDMI 2', 'Optical', 'Bluetooth') },
  sweep: { choices: named('Off', 'Up and down', 'Left and right') },
  'defaultaircon.mode': { choices: named('Fan', 'Heat', 'Cool', 'Auto') },
  'defaultaircon.windspeed': { choices: named('Low', 'Medium', 'High', 'Auto') },
  'defaultfreshair.mode': { choices: { 0: 'Heat exchange', 1: 'Recirculate', 5: 'Night', 7: 'Auto' } },
  'defaultfreshair.windspeed': { choices: named('Quiet', 'Low', 'High', 'Auto') },
  'defaultfloorheat.settemp': { step: 0.5 },
  't_h_sensor.temp': { unit: '℃' },
  'tempsensor.temp': { unit: '℃' },
};

const json = JSON.stringify;
const filter = json({ remain: 112, alarm: 180 });

/** By key, or by kind and key. */
export const usualValues: FunValues = {
  bright: '0',
  dimgear: '0',
  lastbright: '80',
  lastdimgear: '3',
  lightmode: '1',
  rgb: '#000000',
  lastcolor: '#FF8A3D',
  'hsvlight.bright': '70',
  hue2: '28',
  sat: '60',
  position: '0',
  settemp: '24',
  curtemp: '21',
  vol: '30',
  'defaultaircon.mode': '2',
  co2: '620',
  inco2: '620',
  tvoc: '1',
  intvoc: '1',
  lux: '340',
  pressure: '1013',
  wind_speed: '3.4',
  water: '128.6',
  energy: '42.7',
  ph: '7',
  battery: '86',
  air_mesh: '72',
  air_mesh2: json({ 1: 72, 2: 54 }),
  air_mesh_tip: json({ 1: false, 2: false }),
  act_filter_runtime: filter,
  efficient_usage_time: filter,
  rough_usage_time: filter,
  'defaultlock.power': '78',
  'dsmlock.power': '78',
  'defaultsecurity.status': json({ status: 0, type: 2 }),
  'defaultsecurity.alarm': json({ level: 0, deviceId: '' }),
  'defaultsecurity.time': json({ defence: 0, alarm: 0 }),
  ...firstSongs,
  snap_cover: pictureAt('view-entrance'),
  'defaultmusic2.add_timer': '-1',
  channelswitch: json({ 1: true, 2: true, 3: false, 4: false }),
  changeio: json({ 1: 1, 2: 1, 3: 2, 4: 3 }),
  'videomatrix.switch': json({ 1: 'true', 2: 'true', 3: 'false', 4: 'false' }),
  regionvol: json({ 1: '30', 2: '20' }),
  alarm_clock: json([7, 8, 9].map((hour) => ({ hour, minute: 0, wday: 0, clock_type: 0 }))),
  AppList: '[]',
  swithsublist: '[]',
};

/** Readings by their unit. */
export const usualReadings: FunValues = { '°C': '22', '℃': '22', '%': '46', K: '3500', V: '230', 'μg/m³': '12' };

/** Keys that don't read as names by themselves. */
export const funNames: FunValues = {
  switch: 'Power',
  plug_status: 'Power',
  bright: 'Brightness',
  dimgear: 'Brightness',
  lastbright: 'Last brightness',
  rgb: 'Colour',
  hue2: 'Hue',
  sat: 'Saturation',
  temp: 'Temperature',
  settemp: 'Set temperature',
  curtemp: 'Room temperature',
  hum: 'Humidity',
  windspeed: 'Fan speed',
  sweep: 'Swing',
  lockingstate: 'Child lock',
  vol: 'Volume',
  playstatus: 'Playing',
  co2: 'CO₂',
  pm25: 'PM2.5',
  tvoc: 'TVOC',
};
