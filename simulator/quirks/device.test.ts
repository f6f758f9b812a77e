import { expect, test } from 'vitest';
import type { FunKey } from '#/service/funKey';
import { takeControl } from '../channel/commands';
import { fieldsIn } from '../fields';
import { addShowroom } from '../homes/showroom';
import { testHome } from '../testing';
import type { Quirk } from '.';

test.each<[Quirk, kind: string, funNo: FunKey, funVal: string, ms: number, heard: string | undefined]>([
  ['ownForm', 'defaultaircon', 'settemp', '25', 100, '25.0'],
  ['lateEcho', 'defaultaircon', 'settemp', '25', 3900, undefined],
  ['lateEcho', 'defaultaircon', 'settemp', '25', 4100, '25'],
  ['roughSeek', 'pad_86', 'position', '60', 100, '61'],
  ['refusesUnknown', 'defaultaircon', 'vol', '25', 100, 'refused'],
])('%s: a %s is sent %s %s', async (quirk, kind, funNo, funVal, ms, heard) => {
  const { simulation } = await testHome();
  const home = addShowroom(simulation);
  const device = home.devices.find(({ pageType }) => pageType === kind)!;
  simulation.world.quirks.add(quirk);
  const answers: unknown[] = [];
  simulation.onAnnounce((_homeId, event, payload) => {
    if (event === 'deviceFunChange') answers.push(fieldsIn(fieldsIn(payload).funs)[funNo]);
  });
  takeControl({ simulation, channel: 'cloud', home }, device.deviceId, { funNo, funVal }, () => answers.push('refused'));
  simulation.advanceClock(ms);
  expect(answers[0]).toBe(heard);
});
