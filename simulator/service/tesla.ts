import type { CarState } from '#/service/tesla';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceOf } from '../cloud/things';
import { stateOf } from '../state';
import { now, type Device } from '../world';

/** How many calls wake a vehicle up. */
const CALLS = 3;
/** After so long without a call it sleeps again. */
const SLEEP_MS = 15 * 60_000;

const vehicle = stateOf((_device: Device) => ({
  calls: 0,
  askedAt: 0,
  state: {
    lockStatus: true,
    windowOpen: false,
    climateOn: false,
    settingTemp: 21,
    minTemp: 15,
    maxTemp: 28,
    insideTemp: 17,
    outsideTemp: 12,
    steeringWheelHeater: false,
  } as CarState,
}));

function asked({ uuid }: { uuid: string }, { home, world }: Context) {
  const car = vehicle(deviceOf(home, uuid));
  if (now(world) - car.askedAt > SLEEP_MS) car.calls = 0;
  car.askedAt = now(world);
  return car;
}

/** Only a vehicle that is awake obeys. */
function awake(fields: { uuid: string }, context: Context) {
  const car = asked(fields, context);
  return car.calls >= CALLS ? car : refuse('The vehicle is asleep.', '车辆处于休眠状态');
}

type Command<Sent> = (fields: { uuid: string } & Sent, context: Context) => void;
const command =
  <Sent>(change: (sent: Sent, state: CarState) => CarState): Command<Sent> =>
  (fields, context) =>
    void Object.assign(awake(fields, context).state, change(fields, awake(fields, context).state));

const seats: Partial<Record<string, keyof CarState>> = {
  0: 'seatHeaterLeft',
  1: 'seatHeaterRight',
  2: 'seatHeaterRearLeft',
  4: 'seatHeaterRearCenter',
  5: 'seatHeaterRearRight',
};
const unheated = { steeringWheelHeater: false, ...Object.fromEntries(Object.values(seats).map((seat) => [seat, 0])) };

const heats = ({ climateOn }: CarState) => climateOn || refuse('The climate control is off.', '空调未开启');

export const tesla: Handlers<'tesla'> = {
  wakeUp: (fields, context) => ++asked(fields, context).calls >= CALLS,
  getState: (fields, context) => awake(fields, context).state,
  changeLockStatus: command<{ status: string }>(({ status }) => ({ lockStatus: flag(status) })),
  controlWindow: command<{ status: string }>(({ status }) => ({ windowOpen: flag(status) })),
  changeClimateStatus: command<{ status: string }>(({ status }) => ({ climateOn: flag(status), ...(!flag(status) && unheated) })),
  setClimateTemp: command<{ temp: string }>(({ temp }, { minTemp = 0, maxTemp = 0 }) =>
    Number(temp) >= minTemp && Number(temp) <= maxTemp ? { settingTemp: Number(temp) } : refuse('Out of range.', '超出范围'),
  ),
  setSteeringWheelHeat: command<{ status: string }>(({ status }, state) => heats(state) && { steeringWheelHeater: flag(status) }),
  setSeatHeat: command<{ index: string; level: string }>(({ index, level }, state) => {
    const seat = seats[index] ?? refuse('The vehicle has no such seat.', '没有该座椅');
    return heats(state) && { [seat]: Number(level) };
  }),
  flashLight: command(() => ({})),
  honkHorn: command(() => ({})),
};
