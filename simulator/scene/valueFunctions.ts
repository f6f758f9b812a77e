// Functions whose value needs an editor of its own. Some exist only in scenes, and set several functions of the device.
import type { ActFunJsonConfig, SceneFunInfo } from '#/service/ai.types';
import type { PageType } from '#/device/kinds';
import type { FunKey } from '#/service/funKey';
import type { Context } from '../cloud/context';
import { text } from '../cloud/handler';
import { funOf } from '../device/behaviour';
import type { Device, SceneAction } from '../world';

type ValueFunction = Omit<SceneFunInfo, 'funNoName'> & {
  name: [english: string, chinese: string];
  /** The functions that a device needs for it. Without them, only a device whose property `sceneFunction` is its `funNo` has it. */
  needs?: FunKey[];
  /** The device's function for each member of the JSON value. Without it, the value is sent as it is. */
  members?: Record<string, FunKey>;
  /** Only for these page types. */
  kinds?: PageType[];
};

const teliFunctions: [funNo: string, name: ValueFunction['name']][] = [
  ['play_file', ['Play a file', '播放文件']],
  ['play_list', ['Play a list', '播放列表']],
];

const tvFunctions: [funNo: string, name: ValueFunction['name'], kinds?: PageType[]][] = [
  ['vol', ['TV volume', '电视音量']],
  ['source', ['Input', '输入源'], ['sonytv', 'sonytv_tcp']],
  ['led', ['LED', '指示灯']],
  ['electricity', ['Power saving', '省电模式']],
  ['app', ['Start an app', '打开应用']],
  ['text_input', ['Type a text', '输入文字']],
];

const mediaFunctions: ValueFunction[] = [
  {
    funNo: 'musicselect',
    funShowType: 'music_down_sel',
    name: ['Play music', '播放音乐'],
    kinds: ['backaudio', 'backaudio_new', 'defaultmusic2', 'hope', 'pad_86', 'sbk', 'zxf_music'],
  },
  { funNo: 'selectsong', funShowType: 'music_down_sel', name: ['Play music', '播放音乐'], kinds: ['miyue'] },
  {
    funNo: 'localposter',
    funShowType: 'localposter',
    name: ['Play a film', '播放影片'],
    kinds: ['aimei_player', 'defaultplayer', 'wdplayer', 'zdplayer'],
  },
  { funNo: 'MGTVPLAY', funShowType: 'cloud_poster', name: ['Play an episode', '播放剧集'], kinds: ['wdplayer'] },
  { funNo: 'app', funShowType: 'special', name: ['Start an app', '打开应用'], kinds: ['wdplayer'] },
  ...teliFunctions.map(([funNo, name]): ValueFunction => ({ funNo, funShowType: 'special', name, kinds: ['teli_player'] })),
  ...tvFunctions.map(([funNo, name, kinds = ['sonytv']]): ValueFunction => ({ funNo, funShowType: 'sony', name, kinds })),
];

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
  { funNo: 'awake', funShowType: 'awake', name: ['Wake phrase', '唤醒'], needs: ['wakeup_words'], members: { text: 'wakeup_words' } },
  ...mediaFunctions,
  { funNo: 'band', funShowType: 'trigger', name: ['Temperature range', '温度范围'], minVal: -20, maxVal: 40, step: 1 },
];

const offeredBy = (device: Device) =>
  valueFunctions.filter(({ funNo, needs, kinds }) =>
    kinds
      ? kinds.some((kind) => kind === device.pageType)
      : (needs?.every((key) => funOf(device, key)) ?? device.properties.sceneFunction === funNo),
  );

export const valueFunctionsOf = (device: Device, { say }: Context): SceneFunInfo[] =>
  offeredBy(device).map(({ name, needs: _needs, members: _members, kinds: _kinds, ...info }) => ({ ...info, funNoName: say(...name) }));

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
