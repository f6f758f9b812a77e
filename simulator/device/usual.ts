// Defaults that several families of devices share. What concerns one family stands in its file in `families/`.
import type { FunctionFacts } from '#/device/functions';
import type { ByFun } from '#/service/funKey';
import type { FunValues } from '#/service/records';

export const json = JSON.stringify;

/** Choices with the values 0, 1, 2, ... */
export const choicesOf = (...names: string[]) => Object.fromEntries(names.map((name, value) => [value, name]));

/** The value 0 means no effect. It has no name, so the app shows no button for it. */
export const effects = choicesOf('', 'Breathe', 'Candle', 'Sunrise');

/** For a function whose choices the table of functions does not list. */
export const someChoices = choicesOf('Off', 'Low', 'Medium', 'High');

/** By function key. */
export const usualFacts: ByFun<Partial<FunctionFacts>> = { work_mode: { choices: effects } };

/** By function key. */
export const usualValues: FunValues = { bright: '0', position: '0', curtemp: '21', vol: '30', co2: '620', energy: '42.7' };

/** Readings by their unit. */
export const usualReadings: Record<string, string> = { '°C': '22', '℃': '22', '%': '46', K: '3500', V: '230', 'μg/m³': '12' };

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
