import { allNamedOptions } from '#/device/climateOptions';
import type { FunKey } from '#/service/funKey';
import { turnWheel } from '../../setting/kit/askRow';
import { usePanelDevice } from './usePanelDevice';

/** Offers all named values of a function on a wheel, and sends the confirmed one. The wheel closes with the panel. */
export function useValueWheel() {
  const { device, values, write } = usePanelDevice();
  return async (funNo: FunKey, title: string) => {
    const options = allNamedOptions(device, funNo);
    if (options.length === 0) return;
    const value = await turnWheel(title, options, values[funNo]);
    if (value !== undefined) write([{ funNo, value, hold: true }]);
  };
}
