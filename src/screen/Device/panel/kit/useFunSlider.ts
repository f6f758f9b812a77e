import { isNumber } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunMaxVal, getDeviceFunMinVal, getDeviceFunStepVal } from '#/device/funs';
import type { Range } from '#/common/slider/range';
import type { FunKey } from '#/service/funKey';
import { usePageDevice } from '../../page/context';

/**
 * What any slider or dial needs to set a function of the page's device: stored while it moves, sent once at release.
 * `usual` stands in for what the device doesn't say of its range.
 */
export function useFunSlider(funNo: FunKey, { min = 0, max = 100, step = 1 }: Partial<Range> = {}) {
  const page = usePageDevice();
  const fun = useFun(page, funNo);
  // Without a list the look-ups would answer with figures of their own.
  const device = { funList: page.funList ?? [] };
  const range = {
    min: getDeviceFunMinVal(device, funNo, min),
    max: getDeviceFunMaxVal(device, funNo, max),
    step: getDeviceFunStepVal(device, funNo, step),
  };
  return {
    range,
    value: isNumber(fun.value) ? fun.number : range.min,
    onPreview: (next: number) => fun.preview(next, { hold: true }),
    onSend: (next: number) => fun.send(next, { hold: true }),
  };
}
