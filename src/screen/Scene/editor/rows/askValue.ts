import { useNavigation } from '@react-navigation/native';
import { getNumberConfig } from '#/common/input/numberModel';
import { askNumber } from '#/common/overlay/askNumber';
import { getLayers, isBlocking } from '#/common/overlay/show';
import type { SceneFunInfo } from '#/service/ai.types';
import type { ValueChoice } from './funChoices';

/** The listed value that the wheel stood on, or else a number that the user is asked for. Undefined if they cancel. */
export async function askValue(fun: SceneFunInfo, choice: ValueChoice, item: { funNo: string; funVal: string }) {
  if (choice.value !== undefined) return { funVal: choice.value, funValName: choice.label };
  const { funNoName: title, minVal: min, maxVal: max, step, scale, unit = '' } = fun;
  const number = await askNumber({ title, min, max, step, scale, unit, value: item.funNo === fun.funNo ? item.funVal : min });
  const funVal = number?.toFixed(getNumberConfig(min, max, step, scale).precision);
  return funVal === undefined ? undefined : { funVal, funValName: funVal + unit };
}

let lastRequest = 0;

/**
 * Awaits a catalogue. Undefined after a failure, and if the user has meanwhile tapped another row, opened a sheet or left the
 * screen: a late wheel would take the place of what they are choosing.
 */
export function useCatalogue() {
  const navigation = useNavigation();
  return (request: Promise<{ lstFun?: SceneFunInfo[] }>) =>
    awaitCatalogue(request, () => navigation.isFocused() && !getLayers().some(isBlocking));
}

async function awaitCatalogue(request: Promise<{ lstFun?: SceneFunInfo[] }>, isWanted: () => boolean) {
  const requestNumber = ++lastRequest;
  const funs = await request.then(
    (response) => response.lstFun ?? [],
    () => undefined,
  );
  return requestNumber === lastRequest && isWanted() ? funs : undefined;
}
