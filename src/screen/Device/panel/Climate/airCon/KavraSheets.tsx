import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { toast } from '#/common/overlay/toast';
import { checkParseInt, checkTrueOrFalse } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { nextValue } from '#/device/climate';
import { autoWindWrites, featureName, type Feature, type Outcome, type toggleFeature } from '#/device/climateKavra';
import { namedOptions } from '#/device/climateOptions';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { CommonFunNoModal } from '../../kit/CommonFunNoModal';
import { CommonItem } from '../../kit/CommonItem';
import type { Opened } from '../../kit/PanelSheet';
import { StepperSheet } from '../../kit/SliderModal';
import { useFunSlider } from '../../kit/useFunSlider';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { useSheetTint } from '../colors';

type SheetProps = Opened & { name: string };

/** Sends what a rule allows, or shows its tip. */
export function useOutcome() {
  const { write } = usePanelDevice();
  return ({ writes, tip }: Outcome) => (writes ? write(writes) : toast(tip));
}

type FeatureProps = SheetProps & {
  features: readonly Feature[];
  toggle: typeof toggleFeature;
  /** The sheet closes after a choice that was sent. */
  closes?: boolean;
};

/** Options that are each switched on and off. */
export function FeatureSheet({ features, toggle, closes = false, ...sheet }: FeatureProps) {
  const t = useText();
  const tint = useSheetTint('blue');
  const act = useOutcome();
  const { values } = usePanelDevice();

  function choose(feature: Feature) {
    const outcome = toggle(values, feature, t);
    if (closes && outcome.writes) sheet.onClose();
    act(outcome);
  }

  return (
    <CommonFunNoModal
      {...sheet}
      tint={tint}
      configList={features.map((feature) => ({ ...feature, value: feature.funNo, label: featureName(feature, t) }))}
      isOn={({ funNo }) => checkTrueOrFalse(values[funNo])}
      confirm={choose}
    />
  );
}

/** A wind speed in per cent, or the automatic one. */
export function WindSpeedSheet({ funNo, ...sheet }: SheetProps & { funNo: FunKey }) {
  const t = useText();
  const tint = useSheetTint('blue');
  const { device, values, write } = usePanelDevice();
  const { range, onPreview, onSend } = useFunSlider(funNo);
  const speed = checkParseInt(values[funNo]);
  const auto = t('combined_auto_mode');
  return (
    <StepperSheet
      {...sheet}
      tint={tint}
      clear
      value={speed}
      text={String(Math.min(speed, 100))}
      unit="%"
      range={{ ...range, step: 1 }}
      marks={[]}
      next={(direction) => nextValue(device, funNo, values[funNo], direction, 'plain', { ...range, step: range.step || 1 })}
      onPreview={onPreview}
      onSend={onSend}
    >
      <CommonItem title={auto}>
        <ToggleSwitch name={auto} value={values.ws_mode === 'auto'} onValueChange={(next) => write(autoWindWrites(next))} />
      </CommonItem>
    </StepperSheet>
  );
}

/** Steps through the listed values of a function. */
export function LevelSheet({ funNo, ...sheet }: SheetProps & { funNo: FunKey }) {
  const tint = useSheetTint('blue');
  const { device } = usePanelDevice();
  const fun = useFun(device, funNo);
  const levels = namedOptions(device, funNo);
  const position = Math.max(
    0,
    levels.findIndex(({ value }) => value === fun.value),
  );
  const by = (set: typeof fun.send) => (next: number) => {
    const level = levels[next];
    if (level) set(level.value, { hold: true });
  };
  return (
    <StepperSheet
      {...sheet}
      tint={tint}
      clear
      value={position}
      text={levels[position]?.label ?? ''}
      range={{ min: 0, max: Math.max(0, levels.length - 1), step: 1 }}
      marks={[]}
      onPreview={by(fun.preview)}
      onSend={by(fun.send)}
    />
  );
}
