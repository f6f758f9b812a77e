/*
 * Checks how plugs, breakers and sequencers turn reported text into writes, readings and channels.
 * `deviceWith` yields a device and its values, which are spread into the function under test.
 * Results are flattened to short text, so a table row pins content and order together.
 */
import { expect, test } from 'vitest';
import { breakerReadings, plugReadings, type MeterReading } from './meter';
import { togglePlug } from './plug';
import { channelsOf } from './sequencer';
import { deviceWith } from './testing';

const texts = (readings: MeterReading[]) => readings.map(({ text }) => text).join(' ');

// `switch` wins when both functions exist. A `plug_status` of value type 1 gets a boolean, while
// type 2 gets a number, so turning off "true" sends 0.
test.each([
  [{ switch: '1', plug_status: '0' }, '1', 'switch false'],
  [{ plug_status: 'false' }, '1', 'plug_status true'],
  [{ plug_status: 'true' }, '2', 'plug_status 0'],
])('a plug with %o and value type %s sends "%s"', (values, valType, sent) => {
  const writes = togglePlug(...deviceWith('defaultplug', values, { plug_status: { valType } }));
  expect(writes.map(({ funNo, value }) => `${funNo} ${value}`)).toEqual([sent]);
});

// Decimals are cut, not rounded: 35.8 reads 35. Without a power value there is no watt reading.
test.each([
  [{ power: '35.8', energy: '12.9' }, '35w 12kW·h'],
  [{ power: '', energy: 'n/a' }, '-w 0kW·h'],
  [{ energy: '3' }, '3kW·h'],
])('a plug with %o reads "%s"', (values, shown) => expect(texts(plugReadings(...deviceWith('commonplug', values)))).toBe(shown));

// Currents are multiplied by 1000 and cut, so 0.0123 reads 12mA. One that is missing or no number
// reads 0mA.
test.each([
  [{ electric: '0.0123', voltage: '229.7', power: '12.50' }, ['12.50W 229V 12mA']],
  [{ energy: '12.3', ap_current: 'x', bp_current: '1.5', voltage: '230' }, ['0mA 1500mA 0mA', '0mA 0℃ 12.30kwh']],
])('a breaker with %o has the cards %o', (values, cards) => {
  expect(breakerReadings(...deviceWith('elecairswitch', values)).map(texts)).toEqual(cards);
});

// Key 0 is no channel. In these rows up to three keys give at least eight channels, while four or
// more end at the highest key.
test.each([
  ['seqpower', { channelswitch: '{"0":true,"1":true,"2":false}' }, '10000000'],
  ['seqpower', { channelswitch: '{"0":true,"1":false,"2":false,"3":false,"4":1}' }, '0001'],
  ['seqpower', { channelswitch: '"broken"' }, '00000000'],
  ['seqpower', { channelswitch: '{"1":true,"2":true,"3":false,"6":true}' }, '110001'],
  ['seqpower', { channelswitch: '{"0":true,"1":true,"5":true}' }, '10001000'],
  ['seqpower', { channelswitch: '{"9":true}' }, '000000001'],
  ['commonseqpower', { chan1: 'false', chan2: 'true' }, '01'],
])('a %s with %o shows the channels %s', (kind, values, states) => {
  const channels = channelsOf(...deviceWith(kind, values));
  expect(channels.map(({ on }) => Number(on)).join('')).toBe(states);
});

test('a sequencer has all its channels, although only some have reported', () => {
  // `chan12` is listed before `chan3` to prove that channels are sorted by number, and `standby`
  // must not count as one.
  const [device, values] = deviceWith('commonseqpower', { chan1: 'true', chan2: 'true' }, { chan12: {}, chan3: {}, standby: {} });
  expect(channelsOf(device, values).map(({ number }) => number)).toEqual([1, 2, 3, 12]);
});
