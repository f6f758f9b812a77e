import { checkParseJson } from '#/core/format/check';
import { applyWrites } from '#/core/home/control';
import { getCurFunVal, useDeviceFunValMap } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { FunKey } from '#/service/funKey';

/**
 * Functions of a device that hold an object in JSON. One is always written whole, so `isKnown` is false until the device's values have
 * been loaded: a change that started from nothing would erase the other members.
 */
export function useObjectFuns(deviceId: string) {
  const values = useDeviceFunValMap(deviceId);
  const { loading, failed } = useLoad(() => ServiceApi.getDeviceDetail({ deviceId }, { silent: true, loading: false }), [deviceId]);
  return (funNo: FunKey) => ({
    members: checkParseJson(values[funNo]),
    isKnown: !loading && (!failed || values[funNo] !== undefined),
    change: (members: object) => {
      const value = JSON.stringify({ ...checkParseJson(getCurFunVal(deviceId, funNo)), ...members });
      applyWrites(deviceId, [{ funNo, value, hold: true }]);
    },
  });
}

export type ObjectFun = ReturnType<ReturnType<typeof useObjectFuns>>;
