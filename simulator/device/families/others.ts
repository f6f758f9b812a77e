import { fireplaceTraits } from '../../outside/panels';
import { mist } from '../roomAir';
import type { DeviceFamily } from '../family';

const kWh = { unit: 'kWh' };

export const others: DeviceFamily = {
  name: 'Other devices',
  kinds: {
    common_switch: {},
    eletap: {},
    gy_self: {},
    orviboself: {},
    mf_self: { facts: { custom_code: { choices: { 1: 'film night', 2: 'all off', 3: 'fan' } } } },
    tesla: {},
    zy_water_mist: { behaviour: mist, values: { total_used_time: '312' } },
    zy_inverter: {
      facts: { total_gen_e: kWh, day_gen_e: kWh, load_e: kWh, grid_total_e: kWh, bat_level: { unit: '%' } },
      values: { total_gen_e: '8412.6', day_gen_e: '14.2', load_e: '9.8', bat_level: '72', grid_total_e: '3120.4' },
      funNames: {
        total_gen_e: 'Generated in all',
        day_gen_e: 'Generated today',
        load_e: 'Used',
        bat_level: 'Battery',
        grid_total_e: 'From the grid',
      },
    },
    open_panel: {
      ownFuns: {
        switch: { access: 'rw', form: 'flag' },
        flame: { access: 'rw', form: 'int', min: 1, max: 5, value: '3' },
        fire_effect: { access: 'rw', form: 'choice', choices: { 0: 'embers', 1: 'logs', 2: 'crystal' }, value: '1' },
      },
      funNames: { switch: 'Power', fire_effect: 'Effect' },
      showroom: { ...fireplaceTraits, openDeviceId: 'fp-0001' },
    },
  },
  // `sceneFunction` names a row of `scene/valueFunctions.ts`.
  variants: [
    ['Siren', 'common_switch', { properties: { sceneFunction: 'alarm' } }],
    ['Text display', 'common_switch', { properties: { sceneFunction: 'text' } }],
    ['Frost guard', 'common_switch', { properties: { sceneFunction: 'band' } }],
    [
      'Lamp with hue limits',
      'hsvlight',
      { funs: 'switch bright hue sat', facts: { hue: { min: 0x100, max: 0x1000 } }, values: { hue: '#000100' } },
    ],
  ],
};
