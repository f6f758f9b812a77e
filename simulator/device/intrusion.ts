import type { FastifyInstance } from 'fastify';
import { text } from '../cloud/handler';
import { fieldsIn } from '../fields';
import { hasQuirk } from '../quirks';
import type { Simulation } from '../simulation';
import { stateOf } from '../state';
import { deviceIn, now, type Device } from '../world';
import { isOn, membersOf } from './behaviour';
import { control, report } from './control';
import { AT_HOME, Status } from './security';

const contacts = ['doorsensor', 'winsensor'];
const motionSensors = ['movesensor', 'personsensor', 'infraresensor'];

/** How long an alarm may take to tell its cause. */
export const CAUSE_MS = 2000;

/** When an alarm was last tripped. */
export const tripOf = stateOf((_alarm: Device): { at?: number } => ({}));

/** An opened door or window trips an armed alarm. Motion does so only when it is armed for being away. */
export function watchIntrusions(_app: FastifyInstance, simulation: Simulation) {
  simulation.onAnnounce((homeId, event, payload) => {
    if (event !== 'deviceFunChange') return;
    const { deviceId, funs } = fieldsIn(payload);
    const home = simulation.world.homes.find((each) => each.homeId === homeId);
    const sensor = home && isOn(text(fieldsIn(funs).status)) && deviceIn(home, text(deviceId));
    if (!sensor) return;
    for (const alarm of home.devices.filter(({ pageType }) => pageType === 'defaultsecurity')) {
      const { status, type } = membersOf(alarm.values.status);
      const watched = type === AT_HOME ? contacts : [...contacts, ...motionSensors];
      if (status !== Status.armed || membersOf(alarm.values.alarm).level || !watched.includes(sensor.pageType)) continue;
      tripOf(alarm).at = now(simulation.world);
      const level = hasQuirk(simulation, 'wordedLevel') ? 'high' : 1;
      const value = JSON.stringify({ level, deviceId: sensor.deviceId });
      control(simulation, home, alarm.deviceId, 'alarm', value, () => {}, [sensor.name, sensor.name]);
      // It doesn't say that its cause is known by now: it only goes on reporting its countdown.
      if (hasQuirk(simulation, 'lateCause'))
        simulation.after(CAUSE_MS, () => {
          const { alarm: toSound, ...rest } = membersOf(alarm.values.time);
          report(simulation, home, alarm, { time: JSON.stringify({ ...rest, alarm: Number(toSound) - CAUSE_MS / 1000 }) });
        });
    }
  });
}
