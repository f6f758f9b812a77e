import { cleanAir, dryAir, humidAir, warmAir } from '../roomAir';
import type { DeviceFamily } from '../family';
import { choicesOf, json } from '../usual';

const freshAir = 'switch mode windspeed intemp inhum inpm25 co2 outtemp outhum air_mesh';
const choices = {
  mode: { choices: { 0: 'Heat exchange', 1: 'Recirculate', 5: 'Night', 7: 'Auto' } },
  windspeed: { choices: choicesOf('Quiet', 'Low', 'High', 'Auto') },
};
const filter = json({ remain: 112, alarm: 180 });
const months = { choices: { 3: '3 months', 6: '6 months', 12: '12 months' } };
const strengths = { choices: { 1: 'Low', 2: 'Medium', 3: 'High' } };
const angles = { choices: { 0: 'Off', 30: '30°', 60: '60°', 120: '120°' } };

export const air: DeviceFamily = {
  name: 'Fresh air and fans',
  behaviour: cleanAir,
  values: { intvoc: '1', air_mesh: '72', air_mesh2: json({ 1: 72, 2: 54 }), air_mesh_tip: json({ 1: false, 2: false }) },
  kinds: {
    defaultfreshair: { funs: freshAir, facts: choices },
    stfreshair: {
      funs: `${freshAir} air_mesh2 air_mesh_tip humidity_setting run_mode dehum_switch`,
      facts: { ...choices, run_mode: { choices: { 1: 'Always', 2: 'By timer', 3: 'By air quality' } } },
    },
    tmsfreshair: {
      funs: 'switch mode out_wind_speed in_wind_speed inpm25 co2',
      facts: { ...choices, out_wind_speed: strengths, in_wind_speed: strengths },
    },
    common_fresh_air: {
      facts: choices,
      ownFuns: {
        ionizer: { access: 'rw', form: 'flag' },
        bypass: { access: 'rw', form: 'choice', choices: choicesOf('Closed', 'Open', 'Auto') },
        co2_limit: { access: 'rw', form: 'int', min: 600, max: 2000, step: 100, unit: 'ppm' },
      },
      funs: `${freshAir} intvoc ionizer bypass co2_limit`,
      funNames: { co2_limit: 'CO₂ limit' },
    },
    commonnew_fresh_air: {
      facts: {
        ...choices,
        ...Object.fromEntries(['cx', 'xf', 'hf', 'sf', 'pm25'].map((place) => [`${place}_filter_time`, months])),
        zx_filter_time: { ...months, access: 'r' },
        error_status: { choices: choicesOf('', 'Supply fan fault', 'Sensor fault') },
        pressure_mode: { choices: choicesOf('Balanced', 'Positive pressure', 'Custom') },
        pressure_config_set: strengths,
        custom_wind: strengths,
        custom_air_supply: strengths,
        pm25_config_set: { choices: { 35: '35 µg/m³', 50: '50 µg/m³', 75: '75 µg/m³' } },
        reset_change_config: { choices: { 1: 'Pre-filter', 2: 'PM2.5 filter' } },
      },
      funNames: {
        cx_filter_time: 'Pre-filter cycle',
        xf_filter_time: 'Fresh-air filter cycle',
        hf_filter_time: 'Return-air filter cycle',
        sf_filter_time: 'Supply-air filter cycle',
        pm25_filter_time: 'PM2.5 filter cycle',
        pm25_config_set: 'PM2.5 threshold',
      },
      showroom: { values: { switch: 'true', inpm25: '48', filter_tip: 'true', cx_filter_warn: 'true', pm25_filter_warn: 'true' } },
    },
    sjfreshair: {
      facts: { humidity_setting: { min: 30, max: 80 } },
      values: { inco2: '620', act_filter_runtime: filter, efficient_usage_time: filter, rough_usage_time: filter },
    },
    kavra_fan: {
      funs: 'switch mode gear swing_switch ud_swing_angle display_switch mute waterions temp_wind_switch',
      facts: { gear: { min: 1 }, swing_switch_angle: angles, ud_swing_angle: angles },
    },
    kavra_heater: { behaviour: warmAir },
    kavra_humidifier: {
      behaviour: humidAir,
      facts: { level: strengths, work_mode: { choices: choicesOf('Off', 'Soft', 'Bright') } },
      values: { humidity_set: '55' },
    },
    sj_dehumidifier: {
      behaviour: dryAir,
      values: { mode: '0', dehumidify_set_value: '50', humidity_indoor: '65', hum: '65', wind_temp: '12' },
    },
  },
};
