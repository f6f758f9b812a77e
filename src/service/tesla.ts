import { form, get, is } from './row';

type Seat = 'Left' | 'Right' | 'RearLeft' | 'RearCenter' | 'RearRight';

/** Temperatures in °C, seat heating from 0 to 3. */
export type CarState = Partial<Record<`seatHeater${Seat}`, number>> & {
  lockStatus?: boolean;
  windowOpen?: boolean;
  climateOn?: boolean;
  steeringWheelHeater?: boolean;
  settingTemp?: number;
  minTemp?: number;
  maxTemp?: number;
  insideTemp?: number;
  outsideTemp?: number;
};

export const tesla = {
  initTeslaToken: form('/tesla/initTeslaToken', 'code'),
  wakeUp: form('/tesla/wakeUp', 'uuid', { answer: is<boolean> }),
  getState: get('/tesla/getAllState', 'uuid', { answer: is<CarState> }),
  changeLockStatus: form('/tesla/changeLockStatus', 'uuid status'),
  controlWindow: form('/tesla/controlWindow', 'uuid status'),
  changeClimateStatus: form('/tesla/changeClimateStatus', 'uuid status'),
  setClimateTemp: form('/tesla/setClimateTemp', 'uuid temp'),
  setSteeringWheelHeat: form('/tesla/setSteeringWheelHeat', 'uuid status'),
  setSeatHeat: form('/tesla/setSeatHeat', 'uuid index level'),
  flashLight: form('/tesla/flashLight', 'uuid'),
  honkHorn: form('/tesla/honkHorn', 'uuid'),
};
