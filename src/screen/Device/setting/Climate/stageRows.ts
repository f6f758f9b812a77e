import { allNamedOptions } from '#/device/climateOptions';
import { listedTemperature, temperatureList } from '#/device/climateRules';
import type { textNow } from '#/locales/text';
import type { AiModeStage } from '#/service/aiMode';
import { turnWheel } from '../kit/askRow';
import type { RowOption } from '../kit/rows';
import type { RuleSetEditor } from './useRuleSet';

export type ChangeStage = (change: Partial<AiModeStage>) => void;

type Wheel = { title: string; prompt: string; options: readonly RowOption[]; current: string | undefined; value?: string };

/** A row that shows the current option, or `value`. With `onChoose` a tap offers the others. */
export function wheelRow({ title, prompt, options, current, value }: Wheel, onChoose: ((value: string) => void) | undefined) {
  async function turn() {
    const chosen = await turnWheel(prompt, options, current);
    if (chosen !== undefined) onChoose?.(chosen);
  }
  return { title, value: value ?? options.find((option) => option.value === current)?.label, onPress: onChoose && (() => void turn()) };
}

/** Which ends of the temperature band the editors show. */
export const bandFields = ({ kind, form }: RuleSetEditor) =>
  (['tempMin', 'tempMax'] as const).filter((field) => kind !== 'freshair' && (field === 'tempMin' ? form?.showTempMin : form?.showTempMax));

/** The rows of a stage's temperature band and wind speed. Without `change` they only show. */
export function stageRows(editor: RuleSetEditor, stage: Partial<AiModeStage>, change: ChangeStage | undefined, t: typeof textNow) {
  const { device, kind, form } = editor;
  const list = temperatureList(device);
  const band = bandFields(editor).map((field) =>
    wheelRow(
      {
        title: t(field === 'tempMin' ? '最小控制温度' : '最大控制温度'),
        prompt: t('set_temp'),
        options: list.map((value) => ({ value, label: `${value}℃` })),
        current: listedTemperature(list, stage[field]),
        value: stage[field] ? `${stage[field]}℃` : '',
      },
      change && ((value) => change({ [field]: value })),
    ),
  );
  const wind = {
    title: t('wind_speed'),
    prompt: t('combined_set_fan'),
    options: allNamedOptions(device, 'windspeed'),
    current: stage.windSpeed,
  };
  const showsWind = kind !== 'floorheat' && form?.showWindSpeed;
  return showsWind ? [...band, wheelRow(wind, change && ((windSpeed) => change({ windSpeed })))] : band;
}

/** A copy of the list in which one item has changed. */
export const changedAt = <Item>(list: readonly Item[], index: number, change: (item: Item) => Partial<Item>) =>
  list.map((item, place) => (place === index ? { ...item, ...change(item) } : item));
