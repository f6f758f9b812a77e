import { useEffect } from 'react';
import { hiddenPicker } from '#/common/ask/picker';
import { pickPositions } from '#/common/ask/pickPositions';
import { allNamedOptions } from '#/device/climateOptions';
import { useClimate } from './useClimate';

/** Offers all named values of a function on a wheel, and sends the confirmed one. The wheel closes with the panel. */
export function useValueWheel() {
  const { device, values, write } = useClimate();
  useEffect(() => hiddenPicker, []);
  return async (funNo: string, title: string) => {
    const options = allNamedOptions(device, funNo);
    if (options.length === 0) return;
    const labels = options.map(({ label }) => label);
    const current = options.findIndex(({ value }) => value === values[funNo]);
    const chosen = options[(await pickPositions(title, [current], labels))?.[0] ?? -1];
    if (chosen) write([{ funNo, value: chosen.value, hold: true }]);
  };
}
