import { form, get } from './row';

export const tesla = {
  initTeslaToken: form('/tesla/initTeslaToken', 'code'),
  wakeUp: form('/tesla/wakeUp', 'uuid'),
  getState: get('/tesla/getAllState', 'uuid'),
  changeLockStatus: form('/tesla/changeLockStatus', 'uuid status'),
  controlWindow: form('/tesla/controlWindow', 'uuid status'),
  changeClimateStatus: form('/tesla/changeClimateStatus', 'uuid status'),
  setClimateTemp: form('/tesla/setClimateTemp', 'uuid temp'),
  setSteeringWheelHeat: form('/tesla/setSteeringWheelHeat', 'uuid status'),
  setSeatHeat: form('/tesla/setSeatHeat', 'uuid index level'),
  flashLight: form('/tesla/flashLight', 'uuid'),
  honkHorn: form('/tesla/honkHorn', 'uuid'),
};
