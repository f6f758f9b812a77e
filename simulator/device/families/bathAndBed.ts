import { bathtub, purification, shower } from '../bath';
import { bed } from '../bed';
import type { DeviceFamily } from '../family';
import { choicesOf, json } from '../usual';

const strengths = { choices: { 1: 'Soft', 2: 'Gentle', 3: 'Medium', 4: 'Strong', 5: 'Full' } };
const degrees = { choices: { 1: '32 °C', 2: '34 °C', 3: '36 °C', 4: '38 °C', 5: '40 °C' } };
const places = { choices: { 1: 'Front', 2: 'Mid-front', 3: 'Middle', 4: 'Mid-rear', 5: 'Rear' } };
const massages = { choices: choicesOf('Off', 'Moving', 'Pulsing') };

/** What each kind of wash lets the user set. */
const washing = Object.fromEntries(
  ['hip', 'women', 'children', 'relax'].flatMap((who) => [
    [`${who}_temperature`, degrees],
    [`${who}_pressure`, strengths],
    [`${who}_location`, places],
    [`${who}_mode`, massages],
  ]),
);

const toilet = {
  ...washing,
  heat_setting: degrees,
  economize: { choices: choicesOf('Off', 'Low', 'Sleep', 'Away') },
  filter_state: { choices: { 1: 'Normal', 2: 'Poor', 3: 'Damaged' } },
};
const toiletValues = { hip_pressure: '3', women_pressure: '2', powerconsume: '12.7', waterconsume: '340' };

/** Days begin with the mark "repeats", and then go back from Saturday to Sunday. */
const alarm = (hour: number, clock_type: number, days: string) => ({ hour, minute: 0, wday: days.split('').map(Number), clock_type });
/** The second one rings once, on a Wednesday. */
const alarms = [alarm(7, 16, '10111110'), alarm(9, 80, '00001000'), alarm(0, 0, '00000000')];

export const bathAndBed: DeviceFamily = {
  name: 'Bath and bed',
  kinds: {
    kl_clc: {
      facts: { ...toilet, ring_heating_temp: { form: 'choice', choices: choicesOf('Off', 'Warm', 'Warmer', 'Hot') } },
      values: toiletValues,
    },
    kl_cl: {
      // Its seat can't be switched off here, so the names of its levels begin at 1.
      facts: { ...toilet, ring_heating_temp: { form: 'choice', choices: { 1: 'Warm', 2: 'Warmer', 3: 'Hot' } } },
      values: toiletValues,
    },
    kohler_shower: {
      behaviour: shower,
      facts: { setwatertemp: { min: 20 } },
      values: { setwatertemp: '38', watertemp: '16', waterconsume: '120', wateroutlet: '1' },
    },
    kohler_bathtub: {
      behaviour: bathtub,
      facts: {
        setwaterlevel: { choices: { 20: '20%', 40: '40%', 60: '60%', 80: '80%' } },
        wateroutlet: { access: 'rw' },
      },
      values: { setwaterlevel: '60', setwatertemp: '38', watertemp: '36', waterlevel: '0', waterconsume: '1250', powerconsume: '88' },
    },
    kohler_mirror: {
      facts: {
        light: { choices: { 25: '25%', 50: '50%', 75: '75%', 100: '100%' } },
        color_temperature: { choices: { 2700: 'Warm', 4000: 'Neutral', 6500: 'Cool' } },
      },
    },
    kohler_heater: { behaviour: purification, values: { heatTime: '4', temp_current: '24', humidity_current: '61', powerconsume: '31.5' } },
    sofa_divano: {},
    sim_bed: {
      behaviour: bed,
      facts: {
        demo_run: { choices: choicesOf('None', 'Sleep aid', 'Stretching') },
        foot_strength: { choices: choicesOf('Off', 'Low', 'Medium', 'High') },
        massage_mode: { choices: choicesOf('Off', 'Wave', 'Pulse', 'Constant') },
      },
      values: { connect_mode: '1', alarm_clock: json(alarms) },
      showroom: { values: { bt_connect_state: 'true' } },
    },
  },
};
