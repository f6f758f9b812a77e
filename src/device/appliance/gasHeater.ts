import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { TextKey } from '#/locales/text';
import type { FunValues } from '#/service/records';
import { customModeList } from './gasHeaterModes';

/** Sent to leave the ready-made temperatures. */
const NO_MODE = 8;
/** The kitchen and bathroom mode has a switch of its own. */
const SMART = 7;
/** The highest temperature that can be set while the water runs, so that nobody is scalded. */
export const MAX_WHILE_HEATING = 50;

export function gasHeaterState(values: FunValues) {
  const known = !!values.cloud_mode;
  const cloudMode = checkParseInt(values.cloud_mode, NO_MODE);
  const running = checkParseInt(values.mode) !== 0;
  const smart = checkTrueOrFalse(values.kitchen_smart_switch);
  const entry = known ? customModeList.find(({ value }) => value === cloudMode) : undefined;
  return {
    on: checkTrueOrFalse(values.switch),
    heating: checkParseInt(values.work_state) === 2,
    singleRun: checkTrueOrFalse(values.sing_zero_water),
    /** The chosen ready-made temperature. */
    entry,
    active: running ? cloudMode !== NO_MODE : smart,
    /** Its name is shown on the card as a button that opens the list. */
    named: running || smart ? entry : undefined,
    degrees: entry?.funNo ? values[entry.funNo] && `${values[entry.funNo]}℃` : entry?.desc,
  };
}

/**
 * What choosing one, or leaving it, writes. Once it is left nothing runs, which the heater tells late: until then the next tap would leave it
 * again, in place of opening the list.
 */
export const cloudModeWrites = (value: number): Write[] => [
  { funNo: 'cloud_mode', value },
  ...(value === NO_MODE
    ? ([
        { funNo: 'mode', value: 0, storeOnly: true },
        { funNo: 'kitchen_smart_switch', value: false, storeOnly: true },
      ] as const)
    : []),
];

/** What a tap on the card of the ready-made temperatures does: sends a value, opens the list, or says why not. */
export function tapCloudCard(values: FunValues): { send: number } | { refuse: TextKey } | 'choose' {
  const { heating, entry } = gasHeaterState(values);
  if (heating) return { refuse: 'heating_cannot_select_mode' };
  if (!values.cloud_mode) return 'choose';
  if (checkParseInt(values.mode) !== 0) return { send: NO_MODE };
  if (!entry) return 'choose';
  return { send: entry.value === SMART && checkTrueOrFalse(values.kitchen_smart_switch) ? NO_MODE : entry.value };
}
