import { funEntries } from '#/service/funKey';
import { wanderedReadings } from '../history/readings';
import type { Simulation } from '../simulation';
import { now } from '../world';
import { funOf, isOn } from './behaviour';
import { report } from './control';
import { simulatedKind } from './family';
import { driftedReadings, power } from './power';

export const DRIFT_MS = 5000;

/** From now on, sensors, and plugs and breakers that are on, report new readings. `npm start` calls it; tests have a still home unless they do. */
export function startDrift(simulation: Simulation) {
  const { world, after } = simulation;
  after(DRIFT_MS, () => {
    for (const home of world.homes)
      for (const device of home.devices) {
        if (device.online && device.categoryId === '3' && !device.properties.history)
          report(simulation, home, device, wanderedReadings(device, now(world)));
        const on = isOn(device.values.switch ?? device.values.plug_status);
        if (!on || !device.online || simulatedKind(device.pageType).behaviour !== power) continue;
        const readings = funEntries(driftedReadings(device, now(world), DRIFT_MS)).filter(([key]) => funOf(device, key));
        report(simulation, home, device, Object.fromEntries(readings));
      }
    startDrift(simulation);
  });
}
