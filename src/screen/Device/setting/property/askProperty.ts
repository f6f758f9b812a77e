import { askNumber } from '#/common/overlay/askNumber';
import { confirm } from '#/common/overlay/confirm';
import { chooseExplained } from '#/common/overlay/explain';
import { checkParseFloat } from '#/core/format/check';
import { textNow } from '#/locales/text';
import type { DeviceProperty } from '#/service/device';
import type { Editor } from './layout';
import { choicesOf, nameOf, rangeOf, steppedRange, valueKindOf } from './property';

const RANGE_TYPE = 5;

/** Opens a property's editor. Undefined when the user backs out, or when the property is not of the editor's kind. */
export async function askProperty(property: DeviceProperty, editor: Editor): Promise<string | number | undefined> {
  const { propertyUnit: unit = '', explainContent = '' } = property;
  const title = nameOf(property);
  const value = checkParseFloat(property.value);

  if (editor === 'range' && property.valueType === RANGE_TYPE) {
    const { min, max, step, reachable } = steppedRange(property);
    return askNumber({ title, desc: `${explainContent}（${min}~${max}${unit}）`, min, max: reachable, step, value, unit, quick: true });
  }
  if (editor === 'number' && valueKindOf(property) === 'number')
    return askNumber({ title: unit ? `${title}(${unit})` : title, ...rangeOf(property), value });
  if (editor === 'action') return (await confirm({ title: textNow('hint'), content: textNow('是否执行') })) ? 'true' : undefined;
  if (editor !== 'choice') return undefined;

  const options = choicesOf(property).map(({ label, ...option }) => ({ ...option, title: label }));
  const start = options.find((option) => option.value === String(property.value)) ?? options[0];
  return start && chooseExplained({ name: title, desc: explainContent, options, start: start.value });
}
