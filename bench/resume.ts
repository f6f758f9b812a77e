import { WebSocket } from 'ws';
import { setHomeId, setToken, signOut } from '#/core/account/session';
import { installApp } from '#/core/app';
import { startChannels, wakeChannels } from '#/core/channel/channels';
import { isRegistered } from '#/core/channel/cloud';
import { sleep } from '#/core/format/check';
import { getCurFunVal } from '#/core/home/values';
import { changeIsTest } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { phoneInMemory } from '#/core/testing/phoneInMemory';
import { funEntries } from '#/service/funKey';
import { demoAccounts } from '../simulator/accounts';
import { openLine } from '../simulator/line';
import { withPicturesAt } from '../simulator/outside/media';
import { startHome } from '../simulator/server';
import type { Figures } from './support/figures';

const HOUR = 3_600_000;
const BUDGET_MS = 1000;

async function msUntil(holds: () => boolean) {
  const start = performance.now();
  while (!holds()) {
    if (performance.now() - start > 30_000) throw new Error('It never came true.');
    await sleep(2);
  }
  return Math.round(performance.now() - start);
}

/** From the return to the foreground, with the network there again, until every value of the 250-device home is true. */
export default async function resume(): Promise<Figures> {
  Object.assign(globalThis, { WebSocket });
  const home = await startHome({ quiet: true });
  const line = await openLine(home.url);
  const { homeId, devices } = home.world.homes.find((each) => each.devices.length === 250)!;
  installApp(phoneInMemory({ url: line.url }).app);
  changeIsTest(false);
  const { obj } = await ServiceApi.loginIn({ loginName: demoAccounts[0].phone, password: demoAccounts[0].password, loginType: 1 });
  await setToken(obj?.token ?? '');
  setHomeId(homeId);
  let endChannels = startChannels();

  const asTold = (value: string) => withPicturesAt(new URL(line.url).host, value);
  const isTrue = () =>
    devices.every(({ deviceId, values }) => funEntries(values).every(([funNo, value]) => getCurFunVal(deviceId, funNo) === asTold(value)));

  const absences = {
    'the line died without a word': async () => line.silence(),
    'the line broke, the back-off is at its longest': async () => {
      line.cut();
      await sleep(10_000);
    },
    'the address request had failed': async () => {
      endChannels();
      line.cut();
      endChannels = startChannels();
      await sleep(200);
    },
  };

  const figures: Figures = {};
  for (const roundTrip of [0, 100]) {
    line.delay({ outgoing: roundTrip });
    for (const [name, beAway] of Object.entries(absences)) {
      await msUntil(() => isRegistered() && isTrue() && line.quietFor() > 200);
      await beAway();
      for (const { values } of devices) if (values.switch) values.switch = String(values.switch !== 'true');
      line.restore();
      wakeChannels(HOUR);
      const [values, registered] = await Promise.all([msUntil(isTrue), msUntil(isRegistered)]);
      const note = `registered after ${registered} ms`;
      figures[`all values are true again: ${name}; round trip ${roundTrip} ms`] = { measured: values, unit: 'ms', most: BUDGET_MS, note };
    }
  }

  endChannels();
  await signOut();
  line.close();
  await home.close();
  return figures;
}
