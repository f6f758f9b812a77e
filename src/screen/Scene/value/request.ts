import { checkParseJson } from '#/core/format/check';
import { hsv2Hex } from '#/core/format/color';
import type { SceneFunInfo } from '#/service/ai.types';

/** The `funShowType` of a function, which chooses the editor of its value. */
export const FunShowTypeEnum = {
  None: '',
  Alarm: 'alarm',
  Color: 'color',
  EditText: 'edit_text',
  HSV: 'hsv',
  PlayerPoster: 'localposter',
  CloudPoster: 'cloud_poster',
  MusicSel: 'music_down_sel',
  TempAndBright: 'temp2',
  Awake: 'awake',
  VoiceRecord: 'voice_record',
  Sony: 'sony',
  Trigger: 'trigger',
  JsonConfig: 'json_config',
  Special: 'special',
  Variable: 'variable',
  MultiStart: 'multi_start',
} as const;

export type FunValueRequest = {
  showType: string;
  deviceId: string;
  funNo: string;
  funItem: SceneFunInfo;
  /** The value to start from. */
  funVal?: string;
  funValName?: string;
  /** The function that the action had before. */
  prevFunNo?: string;
};

export type FunValueResult = { value: string; /** What the action's row shows. */ valueName: string; valI18nKey?: string };

/** What every value editor gets. */
export type FunEditorProps = FunValueRequest & {
  /** The user wants the real device to follow: see `sendLive`. */
  sync: boolean;
  /** Hands the value back and closes the editor. */
  save: (value: string, valueName: string, valI18nKey?: string) => void;
  /** It stands alone, without the usual header. */
  isPage: boolean;
  /** Closes it without a result. */
  close: () => void;
};

const black = hsv2Hex(0, 0, 0);

const startValues = new Map<string, string>([
  [FunShowTypeEnum.Color, black],
  [FunShowTypeEnum.HSV, JSON.stringify({ h: black, s: 100, v: 100 })],
  [FunShowTypeEnum.TempAndBright, JSON.stringify({ t: 2700, l: 100 })],
]);

/** Where an editor starts for an action that has no value yet. */
export const startValueOf = (showType: string) => startValues.get(showType.toLowerCase());

/** The members of a JSON value. Whatever is not an object has none. */
export function fieldsOf(funVal: string | undefined): Record<string, unknown> {
  const parsed = checkParseJson(funVal);
  return typeof parsed === 'object' && !Array.isArray(parsed) ? parsed : {};
}

/** A member as text; empty unless it is a text, a number or a flag. */
export const textOf = (member: unknown) =>
  typeof member === 'string' || typeof member === 'number' || typeof member === 'boolean' ? String(member) : '';
