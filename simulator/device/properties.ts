// The properties that the service describes for the editor. A device has those whose keys its `properties` hold.
import type { DeviceProperty } from '#/service/device';
import type { Context } from '../cloud/context';
import type { Commands, Device } from '../world';
import type { Variant } from './make';

type Description = Omit<DeviceProperty, 'key' | 'name' | 'value'>;

const number = (min: number, max: number, step: number, propertyUnit = '', valueType = 5): Description => ({
  valueType,
  valueRange: JSON.stringify({ min, max, step }),
  propertyUnit,
});

/** The options' ids count from 0. */
const choice = (names: string[], valueType = 1): Description => ({
  valueType,
  valueRange: JSON.stringify(names.map((name, id) => ({ id, name }))),
});

const onOff: Description = { valueType: 6 };
const action: Description = { valueType: 7 };
const stored = { appShowType: 1 };
const colours = ['White', 'Amber', 'Blue'];

const startUp: Description = {
  valueType: 3,
  explainContent: 'What the light does when power returns',
  valueRange: [
    { id: 0, name: 'Fixed value', desc: 'Starts at the value set below' },
    { id: 1, name: 'As before', desc: 'Starts as it was when power failed' },
    { id: 9, name: 'Factory setting', readOnly: true },
  ],
  detailDesc: JSON.stringify([{ name: 'Power failure', desc: 'The light keeps its last state for a year without power.' }]),
};

// prettier-ignore
const catalogue: Record<string, [english: string, chinese: string, usual: string, Description]> = {
  l_min_level: ['Lowest brightness', '最低亮度', '5', number(0, 50, 1, '%')],
  l_max_level: ['Highest brightness', '最高亮度', '100', number(50, 100, 1, '%')],
  l_min_temp: ['Warmest white', '最低色温', '2700', number(2000, 4000, 100, 'K')],
  l_max_temp: ['Coolest white', '最高色温', '6500', number(4000, 7000, 100, 'K')],
  s_i_min: ['Dark below', '光照下限', '20', number(0, 500, 10, 'lx', 2)],
  s_i_max: ['Bright above', '光照上限', '600', number(500, 2000, 10, 'lx', 2)],
  l_t_reverse: ['Swap warm and cool', '色温反转', 'false', onOff],
  s_flip_status: ['Direction', '方向', 'false', action],
  c_cal: ['Travel', '行程', 'false', action],
  detection_area: ['Detection range', '检测范围', '53', number(0, 100, 1, '%')],
  l_l_fade_time: ['Brightness fade', '亮度渐变时间', '1.5', { ...number(0, 10, 0.5, 's'), explainContent: 'From one brightness to the next' }],
  l_t_fade_time: ['Colour fade', '色温渐变时间', '1', number(0, 10, 0.5, 's')],
  l_l_inc_dec_time: ['Dimming time', '亮度增减时间', '5', number(1, 20, 1, 's')],
  l_t_inc_dec_time: ['Tuning time', '色温增减时间', '5', number(1, 20, 1, 's')],
  r_delay_time: ['Relay delay', '继电器延时', '0', number(0, 60, 1, 's')],
  c_delay_time: ['Motor delay', '电机延时', '0', number(0, 60, 1, 's')],
  r_trigger_time: ['Pulse length', '触发时长', '500', number(100, 2000, 100, 'ms')],
  l_start_up_mode: ['Brightness at power-on', '上电亮度模式', '0', startUp],
  l_start_up_level: ['Starting brightness', '上电亮度', '80', number(0, 100, 5, '%')],
  l_t_start_up_mode: ['Colour at power-on', '上电色温模式', '1', startUp],
  l_start_up_temp: ['Starting colour', '上电色温', '4000', number(2700, 6500, 100, 'K')],
  p_ind_led_en: ['Indicator light', '指示灯', 'true', onOff],
  p_ind_led_status: ['Indicator shows', '指示灯状态', '0', choice(['Lit while on', 'Lit while off'])],
  p_ind_blink_no: ['Blinks', '闪烁次数', '2', number(0, 5, 1)],
  p_ind_led_relay_en: ['Follows the relay', '跟随继电器', 'true', onOff],
  p_ind_led_color: ['Indicator colour', '指示灯颜色', '0', choice(colours, 4)],
  p_bg_led_color: ['Backlight colour', '背光颜色', '1', choice(colours, 4)],
  p_ind_bg_led_color: ['Night colour', '夜间颜色', '2', choice(colours, 4)],
  p_move_detect_delay: ['Stays on after motion', '移动检测延时', '30', number(5, 300, 5, 's', 2)],
  report_energy: ['Report energy use', '上报电量', 'true', { ...onOff, ...stored }],
  rated_power: ['Rated power', '额定功率', '12', { ...number(1, 200, 1, 'W', 2), ...stored }],
  load_kind: ['Load', '负载类型', '0', { ...choice(['LED', 'Halogen']), ...stored }],
  identify: ['Blink', '闪烁', 'false', action],
  run_hours: ['Hours run', '运行小时', '1840', { valueType: 0 }],
  radio_channel: ['Radio channel', '信道', '15', { ...number(11, 26, 1), showTag: 0 }],
};

// prettier-ignore
const ofCurtains: typeof catalogue = {
  angle_direction: ['Slats turn', '叶片方向', '0', { ...choice(['To the left', 'To the right']), ...stored }],
  position_show_mode: ['Percentage shows', '位置显示', '1', { ...choice(['How far open', 'How far closed']), ...stored }],
  c_show_open_type: ['Opening side', '开合方式', '0', { ...choice(['Both sides', 'Left', 'Right']), ...stored, explainContent: 'Where the curtain gathers' }],
  anime_show_mode: ['While it moves', '运行动画', '0', { ...choice(['Still picture', 'Animation']), ...stored }],
};

// prettier-ignore
const ofLocks: typeof catalogue = {
  pair_params: ['Pairing parameters', '配对参数', '', { valueType: 0, explainContent: 'Scan the code that the module shows' }],
};

/** The usual values of the properties with these keys, or of all. */
export const usualProperties = (keys = Object.keys(catalogue)) => Object.fromEntries(keys.map((key) => [key, catalogue[key]?.[2] ?? '']));

/** A wireless device that has every described property. All of them are of one type. */
export const wirelessDimmer = (commands?: Commands): Variant => ({
  wirelessTag: 1,
  lastTag: 1,
  instanceType: 1,
  appDeviceTypeId: '410',
  properties: usualProperties(),
  commands,
});

/** What the catalogue lacks, such as an address, is listed but hidden. */
export const describeProperties = ({ properties }: Device, say: Context['say']): DeviceProperty[] =>
  Object.entries(properties).map(([key, value]) => {
    const [english, chinese, , description] = catalogue[key] ?? ofCurtains[key] ?? ofLocks[key] ?? [key, key, '', { showTag: 0 }];
    return { key, value, name: say(english, chinese), ...description };
  });
