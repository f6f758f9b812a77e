import { fireplaceTraits } from '../../outside/panels';
import type { DeviceFamily } from '../family';

export const others: DeviceFamily = {
  name: 'Other devices',
  kinds: {
    common_switch: {},
    eletap: {},
    gy_self: {},
    orviboself: {},
    mf_self: {},
    tesla: {},
    zy_water_mist: {},
    zy_inverter: {},
    open_panel: {
      ownFuns: {
        switch: { access: 'rw', form: 'flag' },
        flame: { access: 'rw', form: 'int', min: 1, max: 5 },
        fire_effect: { access: 'rw', form: 'choice', choices: { 0: 'embers', 1: 'logs', 2: 'crystal' } },
      },
      funNames: { switch: 'Power', fire_effect: 'Effect' },
      values: { flame: '3', fire_effect: '1' },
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
