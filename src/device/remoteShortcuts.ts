// The shortcut buttons of TVs and players, which the service stores for each device.
import { checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { TextKey } from '#/locales/text';
import { toFunKey } from '#/service/funKey';
import type { SelfButton } from '#/service/panel.types';
import type { DeviceRecord } from '#/service/records';
import { checkFunCanWrite, checkHasFun } from './funs';
import { buttonGlyphs, buttonRows, type ButtonRow } from './remoteButtons';

export const FUNCTION_BUTTON = 1;
export const SCENE_BUTTON = 2;

/** Tells a device's buttons apart. Two function buttons may share a function, and differ in the value. */
export const shortcutId = ({ btnType, btnKey, btnVal }: SelfButton) => (btnType === FUNCTION_BUTTON ? btnKey + btnVal : btnKey);

/** The value of a button that only switches off, and stands beside the one that switches on: "Standby". */
const OFF = 'false';

/** Whether a button switches the device on or off, whichever it isn't. */
export const isPowerButton = ({ btnType, btnKey, btnVal }: SelfButton) => btnType !== SCENE_BUTTON && btnKey === 'switch' && btnVal !== OFF;

type Translate = (key: TextKey) => string;

function buttonOf([name, btnKey, btnVal, glyph = buttonGlyphs[name]]: ButtonRow, t: Translate): SelfButton {
  const [, key = '', sign = ''] = /^(\w+)([+-]?)$/.exec(name) ?? [];
  const btnName = name === 'HDMI' ? name : t(key as TextKey) + sign;
  return { btnType: FUNCTION_BUTTON, btnName, btnKey, btnVal, uuid: btnKey + btnVal, name: btnName, iconIndex: glyph };
}

const startApp: ButtonRow = ['start_app', 'app', 'true'];

function rowsOf(kind: string) {
  if (kind === 'sonytv_tcp') return buttonRows.sonytv!.filter(([name]) => name !== startApp[0]);
  return buttonRows[kind];
}

/** The function buttons that a device can have. */
export function offeredShortcuts(device: Partial<DeviceRecord>, t: Translate) {
  const rows = rowsOf(device.pageType ?? '') ?? buttonRows.aimei_player!;
  return rows.filter(([, funNo]) => checkHasFun(device, funNo)).map((row) => buttonOf(row, t));
}

/** Where these differ from the first seven of the whole list. */
const firstNames: Record<string, readonly ButtonRow[0][]> = {
  sonytv: ['home', 'menu', 'vol+', 'vol-', 'back', 'mute', 'Switch'],
  sonytv_tcp: ['home', 'menu', 'vol+', 'vol-', 'back', 'start_app', 'Switch'],
  samsung_tv: ['home', 'menu', 'vol+', 'vol-', 'back', 'play', 'Switch'],
  aimei_player: ['home', 'menu', 'vol+', 'vol-', 'back', 'mute', 'captions', 'scale'],
};

/** The buttons that a device begins with. */
export function firstShortcuts({ pageType = '' }: Partial<DeviceRecord>, t: Translate) {
  const rows = rowsOf(pageType) ?? [];
  const chosen = firstNames[pageType]?.map((wanted) => rows.find(([name]) => name === wanted) ?? startApp);
  return (chosen ?? rows.slice(0, 7)).map((row) => buttonOf(row, t));
}

type Rules = {
  /** Does nothing for a function that the device lacks. */
  knownOnly?: boolean;
  /** What a button writes, apart from `keyclick` and a `switch` that can be toggled. */
  writes: (button: SelfButton, values: FunValMap) => Write[];
};

/** The same button means different things on a TV and on a player. */
const rules: Record<'tv' | 'player', Rules> = {
  tv: { writes: ({ btnKey }, values) => (btnKey === 'mute' ? [{ funNo: 'mute', value: !checkTrueOrFalse(values.mute) }] : []) },
  player: { knownOnly: true, writes: ({ btnKey, btnVal }) => [{ funNo: toFunKey(btnKey), value: btnVal !== 'false' }] },
};

export type ShortcutRules = keyof typeof rules;

/** What a tap on a function button writes. Undefined when the device can't take it. */
export function shortcutWrites(
  kind: ShortcutRules,
  button: SelfButton,
  device: Partial<DeviceRecord>,
  values: FunValMap,
): Write[] | undefined {
  const { knownOnly, writes } = rules[kind];
  const { btnKey, btnVal } = button;
  if (btnKey === 'keyclick') return [{ funNo: btnKey, value: btnVal }];
  if (knownOnly && !checkHasFun(device, toFunKey(btnKey))) return undefined;
  if (btnKey === 'switch' && checkFunCanWrite(device, btnKey))
    return [{ funNo: btnKey, value: btnVal !== OFF && !checkTrueOrFalse(values.switch) }];
  return writes(button, values);
}
