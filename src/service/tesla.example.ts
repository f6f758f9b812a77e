import type { Examples } from './example';

export const tesla: Examples<'tesla'> = {
  wakeUp: true,
  getState: {
    lockStatus: true,
    windowOpen: false,
    climateOn: false,
    settingTemp: 21,
    minTemp: 15,
    maxTemp: 28,
    insideTemp: 17,
    outsideTemp: 12,
    steeringWheelHeater: false,
    seatHeaterLeft: 0,
    seatHeaterRight: 0,
  },
};
