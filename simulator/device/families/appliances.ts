import type { DeviceFamily } from '../family';

export const appliances: DeviceFamily = {
  name: 'Appliances',
  kinds: {
    kavra_gasheater: {},
    kavra_fsr1: {},
    kavra_fridge: {},
    kavra_dryer: {},
    kavra_washdai: {},
    kavra_washdrum: {},
    kavra_dish_washer: {},
    kavramicrowave: {},
    kavra_dorvo_fridge: {},
    kavra_dorvo_fridge_double: {},
    homeconnect_fridge: {},
    dreame_rvc0: {},
  },
};
