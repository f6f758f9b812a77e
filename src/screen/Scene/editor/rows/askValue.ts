import { useNavigation } from '@react-navigation/native';
import { askNumber } from '#/common/ask/askNumber';
import { getNumberConfig } from '#/common/input/numberModel';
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

/** Awaits a catalogue. Undefined after a failure, and if another row has been tapped or the screen left meanwhile: no wheel may open then. */
export function useCatalogue() {
  const navigation = useNavigation();
  return (request: Promise<{ lstFun?: SceneFunInfo[] }>) => awaitCatalogue(request, () => navigation.isFocused());
}

async function awaitCatalogue(request: Promise<{ lstFun?: SceneFunInfo[] }>, isWanted: () => boolean) {
  const own = ++lastRequest;
  const funs = await request.then(
    (response) => (Array.isArray(response?.lstFun) ? response.lstFun : []),
    () => undefined,
  );
  return own === lastRequest && isWanted() ? funs : undefined;
}
