import type { FastifyInstance } from 'fastify';
import { isPageType } from '#/device/kinds';
import { toFunKey } from '#/service/funKey';
import { addDevice, removeDevice, setOnline } from '../changes';
import { flag, text } from '../cloud/handler';
import { control, report } from '../device/control';
import { makeDevices, type Variant } from '../device/make';
import type { Simulation } from '../simulation';
import { roomsOf } from '../world';
import { findDevice, numberFrom, operatorCall, reject } from './call';

/** The operator's calls that concern devices of any kind. */
export function serveDevices(app: FastifyInstance, simulation: Simulation) {
  const { world, activity } = simulation;

  operatorCall(app, 'value', ({ deviceId, funNo, funVal, act }) => {
    const { home, device } = findDevice(world, deviceId);
    if (!funNo) reject('A value needs a funNo.');
    if (flag(act)) control(simulation, home, device.deviceId, toFunKey(text(funNo)), text(funVal), undefined, ['By hand', '手动']);
    else report(simulation, home, device, { [text(funNo)]: text(funVal) });
  });

  operatorCall(app, 'online', ({ deviceId, online }) => {
    const { home, device } = findDevice(world, deviceId);
    setOnline(simulation, home, device, flag(online));
  });

  operatorCall(app, 'device', ({ homeId, kind, name, ...variant }) => {
    const home = (homeId ? world.homes.find((each) => each.homeId === text(homeId)) : world.homes[0]) ?? reject('There is no such home.');
    const pageType = text(kind);
    if (!isPageType(pageType)) reject(`There is no kind "${pageType}".`);
    const roomId = variant.roomId === undefined ? (roomsOf(home)[0]?.structId ?? '') : text(variant.roomId);
    const made = makeDevices(world, pageType, text(name) || pageType, { ...(variant as Variant), roomId });
    for (const device of made) addDevice(simulation, home, device);
    return made[0];
  });

  operatorCall(app, 'remove', ({ deviceId }) => {
    const { home, device } = findDevice(world, deviceId);
    removeDevice(simulation, home, device);
  });

  operatorCall(app, 'echo', ({ delayMs, speed, deviceId, value, errorMsg }) => {
    const { echo } = activity;
    if (delayMs !== undefined) echo.delayMs = numberFrom(0, delayMs, 'delayMs');
    if (speed !== undefined) echo.speed = numberFrom(0.01, speed, 'speed');
    const given = (field: unknown) => (field === undefined ? undefined : text(field));
    if (value !== undefined || errorMsg) echo.next.push({ deviceId: given(deviceId), value: given(value), errorMsg: given(errorMsg) });
    return echo;
  });
}
