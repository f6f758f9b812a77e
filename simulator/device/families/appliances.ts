import { robot, sweeper } from '../appliances/cleaners';
import { dishwasher } from '../appliances/dishwasher';
import { iceMaker } from '../appliances/fridge';
import { gasHeater } from '../appliances/gasHeater';
import { drying, washing } from '../appliances/laundry';
import { oven } from '../appliances/oven';
import type { DeviceFamily } from '../family';

/** In the Showroom they are switched on. */
const shownOn = { values: { switch: 'true' } };
const cold = { min: 2, max: 8, step: 1 };
const frozen = { min: -24, max: -16, step: 1 };
const ovenPowers = { 0: 'Off', 1: 'Low', 3: 'Medium-low', 5: 'Medium', 8: 'Medium-high', 10: 'High' };

/** The heater and the washers tell their state by a number, which has a name. */
const stateNames = (...names: string[]) => ({ access: 'r', form: 'choice', choices: Object.fromEntries(names.entries()) }) as const;

export const appliances: DeviceFamily = {
  name: 'Appliances',
  kinds: {
    kavra_gasheater: {
      behaviour: gasHeater,
      showroom: shownOn,
      facts: { work_state: stateNames('Off', 'Standby', 'Heating'), kw_zero_time: { max: 1500 } },
      values: {
        work_state: '1',
        temp_set: '39',
        cloud_mode: '2',
        mode: '6',
        cus_tem: '41',
        sum_wash_tem: '36',
        filter_life: '74',
        kw_zero_time: '300',
      },
    },
    kavra_fsr1: { behaviour: sweeper, values: { status: 'stop' } },
    kavra_fridge: {
      facts: { cool_temp_set_f: cold, cold_temp_set: frozen },
      showroom: shownOn,
      values: { cool_temp_set_f: '4', cold_temp_set: '-18' },
    },
    kavra_dryer: {
      behaviour: drying,
      facts: { dry_time: { choices: { 30: '30 min', 60: '1 h', 90: '1 h 30 min', 120: '2 h' } } },
      showroom: shownOn,
      values: { work_state: '0', remain_time: '100', dry_time: '60' },
    },
    kavra_washdai: {
      behaviour: washing,
      showroom: shownOn,
      values: { work_state: '1', countdown_left: '50', temp_set_enum: '40', rev: '800' },
    },
    kavra_washdrum: {
      behaviour: washing,
      showroom: shownOn,
      values: { work_state: '1', countdown_left: '50', temp_set_enum: '40', rev: '800' },
    },
    kavra_dish_washer: {
      behaviour: dishwasher,
      showroom: { values: { bright_lack: 'true' } },
      facts: {
        work_status: {
          choices: {
            power_off: 'Off',
            cancel: 'Standby',
            error: 'Fault',
            order: 'Scheduled',
            work: 'Washing',
            power_on: 'On',
            cancel_order: 'Standby',
          },
        },
        mode: {
          choices: {
            germ: 'Disinfecting wash',
            eco_wash: 'Eco wash',
            auto_wash: 'Smart wash',
            strong_wash: 'Super wash',
            standard_wash: 'Standard wash',
            wash_dry: 'Wash and dry',
            single_disinfect: 'Disinfecting',
            fast_wash: 'Quick wash',
            hotpot_wash: 'Hotpot wash',
            soak_wash: 'Pre-rinse',
            self_clean: 'Self-clean',
            disinfect_and_wash: 'Disinfect and wash',
          },
        },
        wash_region: { choices: { 1: 'Upper rack', 2: 'Lower rack', 3: 'Both racks', 130: 'Both, extra rinse', 131: 'Both, intensive' } },
        additional: { choices: { 0: 'None', 9: 'Extra drying' } },
        error_code: { choices: { 0: 'No fault', 1: 'No water', 2: 'Water does not drain' } },
      },
      values: {
        work_status: 'cancel',
        operator: 'pause',
        wash_region: '3',
        air_set_hour: '12',
        air_left_hour: '0',
        remain_time: '0',
        temp_current: '21',
      },
    },
    kavramicrowave: {
      behaviour: oven,
      facts: {
        fire_power: { choices: ovenPowers },
        steam_quantity: { choices: { 0: 'None', 1: 'Low', 2: 'Medium', 3: 'High' } },
        mode: { access: 'r', form: 'text' },
        status: { choices: { cancel: 'Standby', save_power: 'Standby', start: 'Cooking', pause: 'Paused' } },
      },
      values: { status: 'cancel', cur_temperature: '22', pre_heat: 'off' },
    },
    kavra_dorvo_fridge: { facts: { temp_storage: cold, temp_freeze: frozen }, values: { temp_storage: '4', temp_freeze: '-18' } },
    kavra_dorvo_fridge_double: {
      behaviour: iceMaker,
      facts: {
        temp_storage: cold,
        temp_freeze: frozen,
        left_zone_temp: { choices: { 0: '0℃ fresh', 4: '4℃ fruit', '-3': '-3℃ soft freezing' } },
        quick_ice_making: { choices: { false: 'Normal ice', true: 'Quick ice' } },
      },
      values: { temp_storage: '4', temp_freeze: '-18', left_zone_temp: '4' },
    },
    homeconnect_fridge: {
      facts: { cool_temp_set_f: { min: -3, max: 5, step: 1 }, cool_temp_set: cold, cold_temp_set: frozen },
      showroom: shownOn,
      values: { cool_temp_set_f: '0', cool_temp_set: '4', cold_temp_set: '-18' },
    },
    dreame_rvc0: { behaviour: robot, values: { status: '2', fault: '0', switch_sweepmop: '0', suction_setting: '1', mop_moisture: '16' } },
  },
  variants: [
    [
      'Fridge without a range',
      'homeconnect_fridge',
      { facts: { cool_temp_set: { min: undefined, max: undefined } }, values: { cool_temp_set: '5' } },
    ],
  ],
};
