import type { ReactElement } from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import type { Props as ItemProps } from '#/common/list/ListSettingItem';
import type { Absent } from '#/common/list/SettingList';
import type { Question } from '#/common/overlay/confirm';
import type { ToastPosition } from '#/core/app';
import type { FunKey } from '#/service/funKey';
import type { WriteTarget } from './write';

export type RowOption = { label: string; value: string; /** Shown on its card. */ explain?: string };

/** A row is drawn by `ListSettingItem` and takes its properties. `value` replaces the text that the row's kind would show. */
type Shown = Omit<ItemProps, 'toggle'> & {
  /** The row is left out unless the device has this function. */
  needs?: FunKey;
};

type Written = Shown & {
  write: WriteTarget;
  /** The value now. Without it, the device's live value of the function, or its cached property. */
  current?: string | number | boolean;
  /** The toast after an accepted write. */
  done?: [text: string, place?: ToastPosition];
};

/** Writes "true" or "false". It flips at once, and back when the home refuses. */
export type SwitchRow = Written & { kind: 'switch'; /** It is on while the value is false. */ inverse?: boolean };

/** Shows the label of the current option, and writes the value of the chosen one. */
export type ChoiceRow = Written & {
  kind: 'choice';
  as: 'wheel' | 'sheet' | 'cards';
  options: readonly RowOption[];
  /** The title of the wheel or sheet, if not the row's. */
  prompt?: string;
  /** Choosing the current option again sends nothing. */
  onlyChanges?: boolean;
};

/** Writes the text as typed. */
export type TextRow = Written & {
  kind: 'text';
  as: 'dialog' | 'screen';
  prompt?: string;
  placeholder?: string;
  keyboardType?: KeyboardTypeOptions;
  /** True unless given. */
  required?: boolean;
  /** In the dialog. */
  maxLength?: number;
  /** A password, which the row masks. The editing screen masks it too, and starts empty; only the dialog shows the current one. */
  secret?: boolean;
  /** Returns why a text is refused. The editing screen then stays open. */
  check?: (text: string) => string | undefined;
  /** The editing screen closes only when the home has answered. */
  waits?: boolean;
};

/** A tap writes `sends`, which is "true" unless given. */
export type CommandRow = Written & { kind: 'command'; sends?: string; question?: Question };

export type WritingRow = SwitchRow | ChoiceRow | TextRow | CommandRow;

/** Without `kind` it writes nothing: a heading, a reading, or with `onPress` a link. An element is a row of any other shape. */
export type Row = (Shown & { kind?: undefined }) | WritingRow | ReactElement | Absent;

/** One card. Without any row it is left out. */
export type RowGroup = { title?: string; note?: string; rows: readonly Row[] };

/** Heads the rows below it inside a card. */
export const headingRow = (title: string): ItemProps => ({ title, titleStyle: { fontWeight: '600' } });

/** Options from a table of the service, value to name. */
export const optionsOf = (names: Readonly<Record<string, string>> = {}): RowOption[] =>
  Object.entries(names).map(([value, label]) => ({ value, label }));

/** Options that are their own labels. */
export const plainOptions = (values: readonly (string | number)[]): RowOption[] =>
  values.map(String).map((value) => ({ value, label: value }));
