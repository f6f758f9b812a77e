import type { FastifyInstance } from 'fastify';
import { isPageType } from '#/device/kinds';
import { addDevice, removeDevice, setOnline } from '../changes';
import { flag, text } from '../cloud/handler';
import { control, report } from '../device/control';
import { makeDevices, type Variant } from '../device/make';
import type { Simulation } from '../simulation';
import { deviceIn, roomsOf } from '../world';

type Body = Record<string, unknown>;

function reject(message: string): never {
  throw Object.assign(new Error(message), { statusCode: 400 });
}

const figure = (value: unknown, name: string, least: number) =>
  Number.isFinite(Number(value)) && Number(value) >= least ? Number(value) : reject(`${name} must be a number from ${least}.`);

/** The operator's hands on the devices. */
export function serveDevices(app: FastifyInstance, simulation: Simulation) {
  const { world, activity } = simulation;
  const post = (path: string, handle: (body: Body) => object | void) =>
    app.post<{ Body: Body | undefined }>(`/operator/${path}`, ({ body }) => handle(body ?? {}) ?? {});

  function find(deviceId: unknown) {
    for (const home of world.homes) {
      const device = deviceIn(home, text(deviceId));
      if (device) return { home, device };
    }
    return reject(`No home has the device "${text(deviceId)}".`);
  }

  post('value', ({ deviceId, funNo, funVal, act }) => {
    const { home, device } = find(deviceId);
    if (!funNo) reject('A value needs a funNo.');
    if (flag(act)) control(simulation, home, device.deviceId, text(funNo), text(funVal), undefined, ['By hand', '手动']);
    else report(simulation, home, device, { [text(funNo)]: text(funVal) });
  });

  post('online', ({ deviceId, online }) => {
    const { home, device } = find(deviceId);
    setOnline(simulation, home, device, flag(online));
  });

  post('device', ({ homeId, kind, name, ...variant }) => {
    const home = (homeId ? world.homes.find((each) => each.homeId === text(homeId)) : world.homes[0]) ?? reject('There is no such home.');
    const pageType = text(kind);
    if (!isPageType(pageType)) reject(`There is no kind "${pageType}".`);
    const roomId = variant.roomId === undefined ? (roomsOf(home)[0]?.structId ?? '') : text(variant.roomId);
    const made = makeDevices(world, pageType, text(name) || pageType, { ...(variant as Variant), roomId });
    for (const device of made) addDevice(simulation, home, device);
    return made[0];
  });

  post('remove', ({ deviceId }) => {
    const { home, device } = find(deviceId);
    removeDevice(simulation, home, device);
  });

  post('echo', ({ delayMs, speed, deviceId, value, errorMsg }) => {
    const { echo } = activity;
    if (delayMs !== undefined) echo.delayMs = figure(delayMs, 'delayMs', 0);
    if (speed !== undefined) echo.speed = figure(speed, 'speed', 0.01);
    const given = (field: unknown) => (field === undefined ? undefined : text(field));
    if (value !== undefined || errorMsg) echo.next.push({ deviceId: given(deviceId), value: given(value), errorMsg: given(errorMsg) });
    return echo;
  });
}
