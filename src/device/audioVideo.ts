// What amplifiers and projectors offer. The tables hold text keys, so that their labels follow the language.
import { checkParseInt } from '#/core/format/check';
import type { TextKey } from '#/locales/text';
import { toFunKey, type FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';
import { checkHasFun, checkHasFuns, getDeviceFunConfig, getFunNameToValMap } from './funs';

type Device = Partial<DeviceRecord>;

/** A button among the further operations. `sign` follows the label. */
export type Operation = {
  funNo: FunKey;
  label: TextKey;
  /** The label while the function is off. With it the button toggles; otherwise it sends a pulse. */
  whileOff?: TextKey;
  /** What a screen reader calls a toggle; `whileOff` unless given. */
  name?: TextKey;
  sign?: '+' | '-';
  /** Asked before it is sent, because nothing can take it back. `value1` is the device's name. */
  question?: TextKey;
};

/** Each of these has two functions, whose keys end in "plus" and "sub". */
const upAndDown = (stem: 'vol' | 'micvol' | 'miceffectvol' | 'bright', label: TextKey): Operation[] => [
  { funNo: `${stem}plus`, label, sign: '+' },
  { funNo: `${stem}sub`, label, sign: '-' },
];

export type Option = { value: string; name: string };

/** What the picker of a function lists. Nothing where the device names no values. Names may repeat. */
export function optionsOf(device: Device, funNo: FunKey): Option[] | undefined {
  const fun = getDeviceFunConfig(device, funNo);
  if (fun && funNo === 'fileselect') {
    const numbers = getFunNameToValMap({ funNo, valType: '4', minVal: checkParseInt(fun.minVal), maxVal: checkParseInt(fun.maxVal) });
    return Object.values(numbers).map((number) => ({ value: String(number), name: String(number) }));
  }
  const names = fun && device.mapFunValShowNames?.[funNo];
  return names && Object.entries(names).map(([value, name]) => ({ value, name }));
}

const amplifierLabels: Partial<Record<FunKey, TextKey>> = {
  fileselect: 'enert_text',
  volsource: 'audio_input_source',
  source: 'input_source',
  effect: 'sound_effects',
  outputmode: 'output_mode',
  videooutputmode: 'video_output_mode',
  preseteffect: 'preset_sound_effect',
};

const amplifierOperations: Operation[] = [
  ...upAndDown('miceffectvol', 'combined_microphone_sound_effects_volume'),
  ...upAndDown('micvol', 'combined_microphone_volume'),
  { funNo: 'reset', label: 'reset', question: 'combined_value1_whether_or_not_reset' },
  ...upAndDown('vol', 'vol'),
  { funNo: 'mute', label: 'combined_mute_turn_on', whileOff: 'combined_mute_turn_off', name: 'mute' },
];

const onAmplifierPage: FunKey[] = ['source', 'effect', 'volsource'];

export function amplifierOf(device: Device) {
  const has = (funNo: FunKey) => checkHasFun(device, funNo);
  const isKsp = device.pageType === 'ksppoweramp';
  function isOffered({ funNo }: Operation) {
    if (funNo !== 'volplus' && funNo !== 'volsub') return has(funNo);
    return isKsp || (has(funNo) && !has('vol'));
  }
  const row = (funNo: FunKey) => ({ funNo, label: amplifierLabels[funNo], name: getDeviceFunConfig(device, funNo)?.funNoName ?? funNo });
  return {
    /** A device without a power function is always on. */
    powerKey: (['switch', 'regionSwitch'] as const).find(has),
    pageRows: onAmplifierPage.filter(has).map(row),
    hasVolume: checkHasFuns(device, ['vol', 'volplus', isKsp ? 'outputmode' : 'volsub']),
    operations: amplifierOperations.some(({ funNo }) => has(funNo)) ? amplifierOperations.filter(isOffered) : [],
    sheetRows: (device.funList ?? [])
      .filter(({ funNo, valType }) => funNo === 'fileselect' || (String(valType) === '2' && !onAmplifierPage.includes(toFunKey(funNo))))
      .map(({ funNo }) => row(toFunKey(funNo))),
    microphones: (
      [
        { funNo: 'micvol', label: 'microphone' },
        { funNo: 'miceffectvol', label: 'microphone_effect' },
      ] as const
    ).filter(({ funNo }) => has(funNo)),
  };
}

const projectorRows: { funNo: FunKey; label: TextKey; pickerTitle: TextKey }[] = [
  { funNo: 'switch3D', label: '3D_switch', pickerTitle: 'select_3D_switch' },
  { funNo: 'pmode', label: 'projection_method', pickerTitle: 'select_projection_method' },
  { funNo: 'showratio', label: 'display_scale', pickerTitle: 'select_display_scale' },
  { funNo: 'picmode', label: 'image_mode', pickerTitle: 'select_image_mode' },
  { funNo: 'picpos', label: 'image_location', pickerTitle: 'select_image_location' },
  { funNo: 'runstatus', label: 'signal_status', pickerTitle: 'select_signal_status' },
  { funNo: 'audiooutput', label: 'audio_output_switch', pickerTitle: 'select_audio_output_switch' },
  { funNo: 'keyclick', label: 'button', pickerTitle: 'select_button' },
  { funNo: 'longpress', label: 'long_press_button', pickerTitle: 'long_press_button' },
  { funNo: 'temp', label: 'color_Temperature', pickerTitle: 'select_color_Temperature' },
];

const projectorOperations: Operation[] = [
  { funNo: 'mute', label: 'combined_cancel_mute', whileOff: 'mute' },
  ...upAndDown('vol', 'vol'),
  ...upAndDown('bright', 'brightness'),
  { funNo: 'pickeep', label: 'combined_cancel_image_prohibition', whileOff: 'image_prohibition' },
  { funNo: 'picinpic', label: 'combined_cancel_picture_in_picture', whileOff: 'picture_in_picture' },
  { funNo: 'screenswitch', label: 'combined_screen_turn_off', whileOff: 'combined_screen_turn_on' },
];

/** What a projector's sheet holds. */
export function projectorOf(device: Device) {
  const isThere = ({ funNo }: { funNo: FunKey }) => checkHasFun(device, funNo);
  return { operations: projectorOperations.filter(isThere), sheetRows: projectorRows.filter(isThere) };
}
