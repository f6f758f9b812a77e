import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { wholeUnlessStepped } from '#/common/slider/range';
import { checkParseInt, checkTrueOrFalse, isNumber } from '#/core/format/check';
import { reportsRange, usualRange, type Compartment } from '#/device/appliance/fridge';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { ChoiceTile } from '../../kit/ChoiceTile';
import { SwitchRow } from '../../kit/FunRows';
import { PanelSheet, type Opened, type Tint } from '../../kit/PanelSheet';
import { StepperSheet } from '../../kit/SliderModal';
import { useFunSlider } from '../../kit/useFunSlider';
import { usePanelDevice } from '../../kit/usePanelDevice';

type SwitchProps = {
  funNo: FunKey;
  title: string;
  /** Under the title. "On" or "Off" unless told. */
  text?: string;
  /** In place of writing the function. */
  onToggle?: (on: boolean) => void;
  /** A tap beside the switch. */
  onPress?: () => void;
};

/** A function that is on or off. */
export function SwitchTile({ funNo, title, text, onToggle, onPress }: SwitchProps) {
  const t = useText();
  const { values, write } = usePanelDevice();
  const on = checkTrueOrFalse(values[funNo]);
  const toggle = onToggle ?? ((next: boolean) => write([{ funNo, value: next }]));
  return (
    <ChoiceTile
      title={title}
      text={text ?? t(on ? 'on' : 'off')}
      lit={on}
      end={<ToggleSwitch small name={title} value={on} onValueChange={toggle} />}
      onPress={onPress}
    />
  );
}

type SheetProps = Opened & {
  compartment: Compartment;
  tint?: Tint;
  /** Only a range that the device tells can be set. */
  strict?: boolean;
};

/** Sets how cold a compartment is. */
export function CompartmentSheet({ compartment: { funNo, title, quick }, tint, strict = false, ...opened }: SheetProps) {
  const t = useText();
  const { device } = usePanelDevice();
  const { range, value, onSend } = useFunSlider(funNo, usualRange(funNo));
  const row = quick ? <SwitchRow funNo={quick.funNo} title={t(quick.label)} hold={false} /> : null;
  const sheet = { ...opened, name: t(title), titled: true, tint };
  return strict && !reportsRange(device, funNo) ? (
    <PanelSheet {...sheet}>{row}</PanelSheet>
  ) : (
    <StepperSheet {...sheet} range={range} value={wholeUnlessStepped(value, range)} unit="℃" onSend={onSend}>
      {row}
    </StepperSheet>
  );
}

/** A whole number of degrees, or a dash while none is known. */
export const degreesOf = (value: string | undefined) => `${isNumber(value) ? checkParseInt(value) : '-'}℃`;
