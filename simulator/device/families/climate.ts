import { climate as climateBehaviour } from '../climate';
import type { DeviceFamily } from '../family';
import { choicesOf } from '../usual';

export const climate: DeviceFamily = {
  name: 'Heating and cooling',
  behaviour: climateBehaviour,
  values: { settemp: '24' },
  kinds: {
    defaultaircon: {
      funs: 'switch mode windspeed settemp curtemp hum sweep',
      facts: {
        mode: { choices: choicesOf('Fan', 'Heat', 'Cool', 'Auto') },
        windspeed: { choices: choicesOf('Low', 'Medium', 'High', 'Auto') },
        sweep: { choices: choicesOf('Off', 'Up and down', 'Left and right') },
      },
      values: { mode: '2' },
    },
    outaircon: {},
    jfaircons: {},
    jfairconm: {},
    kavra_aircon: {},
    tuyaaircon: {},
    defaultfloorheat: { funs: 'switch settemp curtemp hum lockingstate', facts: { settemp: { step: 0.5 } } },
  },
};
