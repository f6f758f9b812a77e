import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useFun } from '#/core/home/useFun';
import type { Operation, Option } from '#/device/audioVideo';
import { getCurFunValName } from '#/device/funs';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { turnWheel } from '../../setting/kit/askRow';
import { CommonItem } from '../kit/CommonItem';
import { CommonMoreOperationsBox } from '../kit/CommonMoreOperationsBox';

type RowProps = {
  funNo: FunKey;
  title: string;
  pickerTitle: string;
  options: readonly Option[] | undefined;
  disabled: boolean;
  /** A tap that finds nothing to choose from. */
  onEmpty?: () => void;
};

/** Shows a function's value, and offers the others on a wheel. */
export function PickerRow({ funNo, pickerTitle, options = [], onEmpty, ...row }: RowProps) {
  const device = usePageDevice();
  const { value, send } = useFun(device, funNo);
  const current = options.find((option) => option.value === value);

  async function pick() {
    if (options.length === 0) return onEmpty?.();
    const labelled = options.map((option) => ({ ...option, label: option.name }));
    const chosen = await turnWheel(pickerTitle, labelled, value);
    if (chosen !== undefined) send(chosen, { hold: true });
  }

  return <CommonItem {...row} content={current?.name ?? getCurFunValName(device, funNo, value)} onPress={pick} />;
}

export function Operations({ operations }: { operations: readonly Operation[] }) {
  const t = useText();
  const { name: value1 = '' } = usePageDevice();
  if (operations.length === 0) return null;
  const keys = operations.map(({ funNo, label, whileOff, name = whileOff, sign = '', question }) => {
    const texts = {
      trueName: t(label) + sign,
      falseName: whileOff && t(whileOff),
      name: name && t(name),
      question: question && t(question, { value1 }),
    };
    return [funNo, { isShow: true, toggles: !!whileOff, ...texts }] as const;
  });
  return <CommonMoreOperationsBox configMap={Object.fromEntries(keys)} />;
}

/** The rows between picture and power button. With few of them the button keeps its place. */
export function Rows({ children }: { children: ReactNode }) {
  const { size } = useTheme();
  return <View style={{ alignSelf: 'stretch', minHeight: size(600), marginBottom: size(34) }}>{children}</View>;
}
