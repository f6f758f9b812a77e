// Functions whose value needs an editor of its own. Some exist only in scenes, and set several functions of the device.
import type { ActFunJsonConfig, SceneFunInfo } from '#/service/ai.types';
import type { Context } from '../cloud/context';
import { text } from '../cloud/handler';
import { funOf } from '../device/behaviour';
import type { Device, SceneAction } from '../world';

type ValueFunction = Omit<SceneFunInfo, 'funNoName'> & {
  name: [english: string, chinese: string];
  /** The functions that a device needs for it. Without them, only a device whose property `sceneFunction` is its `funNo` has it. */
  needs?: string[];
  /** The device's function for each member of the JSON value. Without it, the value is sent as it is. */
  members?: Record<string, string>;
};

const valueFunctions: ValueFunction[] = [
  { funNo: 'rgb', funShowType: 'color', name: ['Colour', '颜色'], needs: ['rgb'] },
  {
    funNo: 'hsv',
    funShowType: 'hsv',
    name: ['Colour', '颜色'],
    needs: ['sat', 'bright'],
    members: { h: 'hue', h2: 'hue2', s: 'sat', v: 'bright' },
  },
  { funNo: 'white', funShowType: 'temp2', name: ['White light', '白光'], needs: ['temp', 'bright'], members: { t: 'temp', l: 'bright' } },
  { funNo: 'fade', funShowType: 'json_config', name: ['Fade', '渐变'], needs: ['bright', 'lastbright'], members: { bright: 'bright' } },
  { funNo: 'alarm', funShowType: 'alarm', name: ['Alarm', '报警'] },
  { funNo: 'multi_start', funShowType: 'multi_start', name: ['Start', '启动'], needs: ['multi_start'] },
  { funNo: 'text', funShowType: 'edit_text', name: ['Text', '文字'] },
  { funNo: 'awake', funShowType: 'awake', name: ['Wake phrase', '唤醒'], needs: ['text'] },
  { funNo: 'band', funShowType: 'trigger', name: ['Temperature range', '温度范围'], minVal: -20, maxVal: 40, step: 1 },
];

const offeredBy = (device: Device) =>
  valueFunctions.filter(({ funNo, needs }) => needs?.every((key) => funOf(device, key)) ?? device.properties.sceneFunction === funNo);

export const valueFunctionsOf = (device: Device, { say }: Context): SceneFunInfo[] =>
  offeredBy(device).map(({ name, needs: _needs, members: _members, ...info }) => ({ ...info, funNoName: say(...name) }));

export const showTypeOf = (device: Device, key: string) => offeredBy(device).find(({ funNo }) => funNo === key)?.funShowType;

function parsed(json: string): Record<string, unknown> {
  try {
    return { ...JSON.parse(json) };
  } catch {
    return {};
  }
}

/** What an action sends to its device. */
export function writesOf({ funNo, funVal }: SceneAction): [funNo: string, funVal: string][] {
  const members = valueFunctions.find((each) => each.funNo === funNo)?.members;
  const writes = Object.entries(parsed(funVal)).flatMap(([member, value]): [string, string][] =>
    members?.[member] ? [[members[member], text(value)]] : [],
  );
  return writes.length > 0 ? writes : [[funNo, funVal]];
}

/** The fields of `fade`. */
export const fadeConfig = ({ say }: Context): ActFunJsonConfig => ({
  valI18nKey: 'fade',
  showStr: '{bright}% {curve}',
  vals: [
    { key: 'bright', keyName: say('Brightness', '亮度'), valType: 4, val: 50, minVal: 1, maxVal: 100, useInI18nKey: true },
    { key: 'fadetime', keyName: say('Fade time', '渐变时间'), valType: 4, val: 5, useInI18nKey: true },
    { key: 'curve', keyName: say('Curve', '曲线'), valType: 2, vals: { 0: say('Even', '均匀'), 1: say('Soft', '柔和') } },
    { key: 'note', keyName: say('Note', '备注'), valType: 3, val: '' },
    { key: 'version', valType: 4, val: 1, hide: true },
  ],
});
