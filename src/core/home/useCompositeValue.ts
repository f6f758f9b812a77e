import type { FunKey } from '#/service/funKey';
import { useLoad } from '../loading/useLoad';
import { refreshDeviceAllVal } from './refresh';
import { useFun } from './useFun';
import { isReported } from './values';

/**
 * A function whose one value holds several settings, so that changing one writes them all. Write nothing before `data` is true: until then
 * the value may be an old one of the offline cache, and the other settings would go back to what they were.
 */
export function useCompositeValue(deviceId: string, funNo: FunKey) {
  const fun = useFun({ uuid: deviceId }, funNo);
  const load = useLoad(async () => {
    if (isReported(deviceId, funNo) || (await refreshDeviceAllVal())) return true;
    throw new Error(`The home did not tell ${funNo}.`);
  }, [deviceId, funNo]);
  return { ...load, value: fun.value, send: fun.send };
}
