import { useEffect, useRef } from 'react';
import { hiddenPicker } from '#/common/overlay/picker';
import { pickPositions } from '#/common/overlay/pickPositions';
import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import type { DeviceRecord } from '#/service/records';

/** A function whose value is chosen on a wheel, by `names` or else by the device's own. The wheel closes with the screen. */
export function useFunPicker(device: DeviceRecord, funNo: FunKey, title: string, names = device.mapFunValShowNames?.[funNo] ?? {}) {
  const t = useText();
  const fun = useFun(device, funNo);
  const isOpen = useRef(false);
  useEffect(
    () => () => {
      if (isOpen.current) hiddenPicker();
    },
    [],
  );

  async function pick(shown: string) {
    const values = Object.keys(names);
    if (values.length === 0) return;
    isOpen.current = true;
    const [row = -1] = (await pickPositions(title, [values.indexOf(shown)], Object.values(names))) ?? [];
    isOpen.current = false;
    if (values[row] !== undefined) fun.send(values[row], { hold: true });
  }

  return {
    present: fun.present,
    value: fun.value,
    name: names[fun.value] || t('no_yet'),
    pick: () => void pick(fun.value),
    pickFrom: pick,
  };
}
