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
    open_panel: { showroom: { fromOpenPanel: true, openPanelId: 'fireplace', openDeviceId: 'fp-0001' } },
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
