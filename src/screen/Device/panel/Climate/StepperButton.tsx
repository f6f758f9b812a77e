import { checkParseInt } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import type { Range } from '#/common/slider/range';
import { nextValue, rangeOf, type StepRule } from '#/device/climate';
import type { FunKey } from '#/service/funKey';
import { usePageDevice } from '../../page/context';
import { SheetButton, type ModeButtonProps } from '../kit/ModeControl';
import type { Tint } from '../kit/PanelSheet';
import { StepperSheet } from '../kit/SliderModal';

type Props = ModeButtonProps & {
  funNo: FunKey;
  unit?: string;
  /** What a value is called, such as "Level 3", in place of the number with its unit. */
  named?: (value: number) => string;
  /** Stands in for what the device doesn't say of its range. */
  usual: Range;
  /** Where minus and plus have other limits than the slider. */
  usualForSteps?: Range;
  rule: StepRule;
  /** Shown while the function has no value. */
  fallback?: number;
  /** The most that the number shows. */
  cap?: number;
  tint?: Tint;
  titled?: boolean;
};

/** A button whose stepper sheet sets one number. */
export function StepperButton(props: Props) {
  const { funNo, unit, named, usual, usualForSteps = usual, rule, fallback = 0, cap = Infinity, tint, titled, ...key } = props;
  const device = usePageDevice();
  const fun = useFun(device, funNo);
  const range = rangeOf(device, funNo, usual);
  const isFine = rule === 'scaled' && !Number.isInteger(range.step) && fun.value !== '';
  const value = isFine ? fun.number : checkParseInt(fun.value, fallback);
  const stepper = {
    value,
    range,
    unit,
    text: named ? named(Math.min(value, cap)) : String(Math.min(value, cap)),
    marks: named && [named(range.min), named(range.max)],
    next: (direction: 1 | -1) =>
      nextValue(device, funNo, fun.value || String(fallback), direction, rule, rangeOf(device, funNo, usualForSteps)),
    onPreview: (next: number) => fun.preview(next, { hold: true }),
    onSend: (next: number) => fun.send(next, { hold: true }),
  };
  return (
    <SheetButton {...key} sheet={(opened) => <StepperSheet {...opened} {...stepper} tint={tint} titled={titled} veiled={!titled} />} />
  );
}
