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
};
