import { useEffect, useEffectEvent } from 'react';
import type { FunKey } from '#/service/funKey';
import { addListener } from '../events/bus';
import { getDeviceFunValMap } from './values';

type Options = {
  /** Only for the values that return after a refusal. */
  takenBack?: boolean;
};

/**
 * Calls back at each change of a function's value, but not the value that the screen finds, that the device's first load brings, or that
 * returns after a refusal.
 */
export function useFunChange(deviceId: string, funNo: FunKey, callback: (value: string) => void, { takenBack = false }: Options = {}) {
  const onChange = useEffectEvent(callback);
  useEffect(() => {
    function read() {
      const values = getDeviceFunValMap(deviceId);
      return Object.keys(values).length > 0 ? (values[funNo] ?? '') : undefined;
    }
    let last = read();
    const listener = addListener(`device_fun_val_refresh_${deviceId}`, (change) => {
      const before = last;
      const value = read();
      last = value;
      if (!!change?.takenBack === takenBack && before !== undefined && value !== undefined && value !== before) onChange(value);
    });
    return () => listener.remove();
  }, [deviceId, funNo, takenBack]);
}
