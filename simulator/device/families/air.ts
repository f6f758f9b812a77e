import type { DeviceFamily } from '../family';
import { choicesOf, json } from '../usual';

const freshAir = 'switch mode windspeed intemp inhum inpm25 co2 outtemp outhum air_mesh';
const filter = json({ remain: 112, alarm: 180 });

export const air: DeviceFamily = {
  name: 'Fresh air and fans',
  values: { intvoc: '1', air_mesh: '72', air_mesh2: json({ 1: 72, 2: 54 }), air_mesh_tip: json({ 1: false, 2: false }) },
  kinds: {
    defaultfreshair: {
      funs: freshAir,
      facts: {
        mode: { choices: { 0: 'Heat exchange', 1: 'Recirculate', 5: 'Night', 7: 'Auto' } },
        windspeed: { choices: choicesOf('Quiet', 'Low', 'High', 'Auto') },
      },
    },
    stfreshair: { funs: freshAir },
    tmsfreshair: { funs: freshAir },
    common_fresh_air: {},
    commonnew_fresh_air: {},
    sjfreshair: { values: { inco2: '620', act_filter_runtime: filter, efficient_usage_time: filter, rough_usage_time: filter } },
    kavra_fan: {},
    kavra_heater: {},
    kavra_humidifier: {},
    sj_dehumidifier: {},
  },
};
