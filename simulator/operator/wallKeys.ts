import type { FastifyInstance } from 'fastify';
import type { FunKey } from '#/service/funKey';
import { text } from '../cloud/handler';
import { funNamed, isOn, numberOf } from '../device/behaviour';
import { control, report } from '../device/control';
import { boundOf, keysOf, PanelBindType, panelOf, relayOf } from '../device/wallKeys';
import type { Simulation } from '../simulation';
import { deviceIn, now, type Device, type Home } from '../world';
import { findDevice, numberFrom, operatorCall, reject } from './call';

const turns = ['rotate', 'rotate_status', 'pressrotate'];

const send = (simulation: Simulation, home: Home, deviceId: string, funNo: FunKey, funVal: string) =>
  control(simulation, home, deviceId, funNo, funVal, undefined, ['Wall panel', '面板']);

/** A local binding works once the gateway has it. */
const workingBindings = ({ world }: Simulation, key: Device) => boundOf(key).bindings.filter(({ syncedAt = 0 }) => syncedAt <= now(world));

/** What a key switches goes on together, or off if any of it is on. */
function press(simulation: Simulation, home: Home, key: Device) {
  const bindings = workingBindings(simulation, key);
  const switching = bindings.filter(({ bindType }) => bindType === PanelBindType.lighting || bindType === PanelBindType.climate);
  const switched = [...switching.map(({ uuid }) => deviceIn(home, uuid)), relayOf(home, key)].filter((device) => !!device);
  const anyOn = switched.some(({ values }) => isOn(values.switch));
  for (const { deviceId } of switched) send(simulation, home, deviceId, 'switch', String(!anyOn));
  for (const { uuid, bindType, bindKey } of bindings)
    if (bindType === PanelBindType.curtain) send(simulation, home, uuid, 'status', bindKey === 'open' ? '1' : '2');
}

/** Moves each driven function by a share of its range. */
function turn(simulation: Simulation, home: Home, key: Device, way: string, percent: number) {
  const bound = workingBindings(simulation, key).filter(({ triggerFunNo }) => triggerFunNo === way);
  const form = boundOf(panelOf(home, key)).turns;
  for (const device of home.devices) {
    const { deviceId, values } = device;
    const driven = [...bound.flatMap(({ uuid, actionFunNo }) => (uuid === deviceId ? actionFunNo : [])), form.get(`${deviceId} ${way}`)];
    for (const { funNo, minVal = 0, maxVal = 100 } of [...new Set(driven)].flatMap((each) => funNamed(device, each ?? '') ?? [])) {
      const step = ((numberOf(maxVal) - numberOf(minVal)) * percent) / 100;
      send(simulation, home, deviceId, funNo, String(Math.round(numberOf(values[funNo]) + step)));
    }
  }
}

/** Somebody presses a key on the wall, or turns a knob. */
export function serveWallKeys(app: FastifyInstance, simulation: Simulation) {
  operatorCall(app, 'wallKey', ({ deviceId, key: number = 1, turn: way, by = 10 }) => {
    const { home, device } = findDevice(simulation.world, deviceId);
    const key = keysOf(simulation.world, home, device)[numberFrom(1, number, 'key') - 1] ?? reject('The device has no such key.');
    if (way !== undefined && !turns.includes(text(way))) reject(`turn must be one of ${turns.join(', ')}.`);
    const percent = numberFrom(-100, by, 'by');
    report(simulation, home, key, way ? { [text(way)]: String(percent) } : { click: '1' });
    if (way) turn(simulation, home, key, text(way), percent);
    else press(simulation, home, key);
  });
}
