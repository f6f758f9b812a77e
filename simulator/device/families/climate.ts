import { climate as climateBehaviour } from '../climate';
import type { DeviceFamily } from '../family';
import { choicesOf } from '../usual';

const positions = { form: 'choice', choices: choicesOf('Swing', 'Top', 'Middle', 'Bottom') } as const;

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
    outaircon: {
      facts: { mode: { choices: { 1: 'Heat', 2: 'Cool', 3: 'Cool and hot water' } } },
      values: { mode: '2', out_water_temp: '9', return_water_temp: '13', return_water_cold: '12', return_water_hot: '40' },
    },
    jfaircons: {},
    jfairconm: { values: { comfort_temp: '23', save_energy_temp: '18', water_tank_temp: '45', outtemp: '8' } },
    kavra_aircon: { values: { mode: '2', windspeed: '40', ws_mode: 'manual' } },
    tuyaaircon: {},
    defaultfloorheat: { funs: 'switch settemp curtemp hum lockingstate', facts: { settemp: { step: 0.5 } } },
  },
  variants: [
    [
      'Air conditioner with everything',
      'defaultaircon',
      {
        funs: 'switch mode windspeed settemp curtemp hum sweep aux_heat mute_mode fanvoltage panel_light filter_cycle',
        facts: {
          settemp: { step: 0.5 },
          mode: { choices: { 0: 'Fan', 1: 'Heat', 2: 'Cool', 3: 'Auto', 7: 'Dry' } },
          aux_heat: { choices: choicesOf('Off', 'On', 'Auto') },
        },
        ownFuns: {
          panel_light: { access: 'rw', form: 'flag' },
          filter_cycle: { access: 'rw', form: 'choice', choices: choicesOf('Monthly', 'Every season', 'Yearly') },
        },
        values: { switch: 'true', mode: '1' },
      },
    ],
    ['Air conditioner without AI', 'defaultaircon', { funs: 'switch mode settemp curtemp', properties: { aiModes: 'off' } }],
    [
      'Kavra with listed speeds',
      'kavra_aircon',
      {
        facts: { windspeed: { form: 'choice', choices: { 20: 'Quiet', 40: 'Low', 70: 'High', 100: 'Turbo' } }, udsweep: positions },
        values: { switch: 'true' },
      },
    ],
  ],
};
