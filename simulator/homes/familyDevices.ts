import { fireplaceTraits } from '../outside/panels';
import { simulatedKind } from '../device/family';
import type { DevicePlan } from './plan';
import { TV_KEY } from '../lan/television';

const on = { switch: 'true' };
const lit = (bright: string) => ({ ...on, bright, lastbright: bright });
const icon = (name: string) => ({ iconIndex: `list_block_${name}` });
const wireless = { wirelessTag: 1, instanceType: 1, wirelessNetId: '7001', supportLocal: true };
const mainGateway = { wirelessCategoryId: 'gateway', gwConnectStatus: true, gatewayRole: 1 };
const gang = { ...wireless, lastTag: 1, instanceType: 2, parent: 'Hall switch' };
const fineDimmer = { funs: `${simulatedKind('templight').funs} power_level work_mode`, facts: { bright: { step: 0.01 } } };
const porchTimers = [
  { timeType: '2', timeLimit: '-900000' },
  { timeLimit: '84600000', funVal: 'false' },
  { valType: 1, timeType: '01', timeLimit: '21600000|600000', repeatType: 2, repeatDays: '0,1,2,3,4', status: 2 },
];

/** Every category, and every odd case that lists must cope with. */
export const familyDevices: DevicePlan[] = [
  ['Floor lamp', 'templight', 'Lounge', { ...icon('floor_light'), values: { ...lit('90'), temp: '3000' } }],
  ['Light strip', 'colorlight', 'Lounge', icon('belt_light')],
  ['Curtains', 'defaulthorcurtain', 'Lounge', { openId: 'hor1', values: { position: '30' } }],
  ['Television', 'sonytv', 'Lounge', { properties: { ip: '192.168.1.31', password: TV_KEY } }],
  ['Film player', 'defaultplayer', 'Lounge', { values: { playinfo: '{"fileName":"Summer at the lake.mp4"}' } }],
  ['Amplifier', 'commonpoweramp', 'Lounge'],
  ['Air quality', 'defaultenvsensor', 'Lounge'],
  ['Fireplace', 'open_panel', 'Lounge', { ...fireplaceTraits, openDeviceId: 'fp-0417' }],

  ['Dining light', 'ajustlight', 'Kitchen', { ...icon('pendant_light'), values: lit('60') }],
  ['Worktop light', 'ajustlight', 'Kitchen', { ...icon('down_light'), funs: 'bright' }],
  ['Speaker', 'defaultmusic', 'Kitchen', { values: { ...on, playstatus: 'true', position: '48', vol: '80' } }],
  ['Coffee machine', 'commonplug', 'Kitchen'],
  ['Smoke detector', 'smokesensor', 'Kitchen'],
  ['Leak sensor', 'watersensor', 'Kitchen', { hideStatus: true }],

  ['Gateway', 'hyper_host', 'Hall', { ...wireless, lastTag: 0, hideStatus: true, ...mainGateway }],
  ['Hall switch', 'panel_2_1', 'Hall', { ...wireless, lastTag: 0 }],
  ['Porch light', 'defaultlight', 'Hall', { ...gang, ...icon('lawn_light'), timers: porchTimers }],
  ['Stair light', 'defaultlight', 'Hall', gang],
  ['Wall light', 'ajustlight', 'Hall', { ...icon('wall_light'), values: lit('35') }],
  ['Front door', 'defaultlock', 'Hall', { door: { password: '246810', canClose: true } }],
  ['Alarm', 'defaultsecurity', 'Hall'],
  ['Porch camera', 'yscamera', 'Hall'],
  ['Hall motion', 'movesensor', 'Hall'],
  ['Main breaker', 'elecairswitch', 'Hall', { values: { ...on, power: '1240', electric: '5.4', energy: '3182.4' } }],

  ['Mirror light', 'defaultlight', 'Bathroom', icon('mirrorlight')],
  ['Floor heating', 'defaultfloorheat', 'Bathroom', { values: { ...on, settemp: '25', curtemp: '23' } }],

  ['Bedside lamp', 'hsvlight', 'Bedroom', { ...icon('bedside_light'), supportLocal: false }],
  ['Ceiling light', 'templight', 'Bedroom', { ...icon('ceil_light'), funs: 'switch bright lastbright temp power_level' }],
  ['Bedroom curtains', 'daynightcurtain', 'Bedroom', { values: { day_position: '100' } }],
  ['Air conditioner', 'defaultaircon', 'Bedroom', { values: { ...on, curtemp: '26' } }],
  ['Humidifier', 'kavra_humidifier', 'Bedroom', { values: on }],
  ['Thermometer', 't_h_sensor', 'Bedroom', { values: { temp: '26', hum: '48' } }],

  ['Reading light', 'ajustlight', 'Study', icon('read_light')],
  ['Blinds', 'defaultvercurtain', 'Study', { openId: 'ver1', values: { position: '100' } }],
  ['Fresh air', 'defaultfreshair', 'Study', { values: { ...on, windspeed: '1' } }],
  ['Power strip', 'defaultplug', 'Study'],
  ['Study window', 'winsensor', 'Study'],

  ['Shower light', 'ajustlight', 'Upstairs/Bathroom', { ...icon('down_light'), funs: 'switch dimgear lastdimgear' }],
  ['Skylight', 'win_out_hung', 'Upstairs/Bathroom', { values: { position: '100' } }],

  ['Terrace drapes', 'double_curtain', 'Lounge'],
  ['Heat pump', 'kavra_aircon', 'Study', { values: { ...on, settemp: '22.5' } }],

  ['Fairy lights', 'defaultlight', '', { ...icon('starlight'), online: false }],

  ['Desk lamp', 'templight', 'Study', { ...icon('read_light'), ...fineDimmer, values: { ...lit('72'), temp: '4700', power_level: '3' } }],
  ['Shelf light', 'colorlight_bw', 'Study', { ...icon('belt_light'), funs: `${simulatedKind('colorlight_bw').funs} rgb_w` }],
  ['Globe lamp', 'hsvlight', 'Lounge', { funs: 'switch bright hue sat temp color_cycle', values: { hue: '#999999', sat: '80' } }],
  ['Cove light', 'zy_light_control', 'Lounge', { ...icon('belt_light'), values: { hue2: '212', color: '3' } }],
  ['Star ceiling', 'defaultlight', 'Bedroom', { ...icon('starlight'), funs: 'switch work_mode' }],
  ['Kitchen switch', 'multi_light', 'Kitchen'],
  ['Cellar door', 'dsmlock', 'Hall', { door: { jammed: true }, properties: { pair_params: '{"uuid":"cellar-1"}' } }],
  ['Study cinema', 'zdplayer', 'Study', { values: { ...on, playinfo: '{"title":"The Long Coast"}' }, properties: { ip: '192.168.1.44' } }],
];
