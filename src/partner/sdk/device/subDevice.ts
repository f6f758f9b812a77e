import { useEffect } from 'react';
import { asText } from '#/core/request/http';
import { list, record, table, text } from '#/core/request/readers';
import { onNativeEvent } from '#/platform/nativeEvents';
import { NativeModule } from '../../loader/native';
import { getDevicePageInfo } from '../Http';
import { DeviceEventEnum } from './events';
import { useSubDeviceFunValMapStore, type Values } from './stores';

const readValues = table(asText);
const readFunList = record({ obj: record({ funList: list(record({ funNo: text, funVal: asText }, 'funNo')) }) });

function follow(deviceId: string) {
  const { setState } = useSubDeviceFunValMapStore;
  let pushed: Values = {};
  let isCurrent = true;
  NativeModule.listenToDevice?.(deviceId);
  getDevicePageInfo(deviceId).then(
    (reply) => {
      const loaded = readFunList(reply)?.obj?.funList?.map(({ funNo, funVal }) => [funNo, funVal] as const) ?? [];
      // What was pushed meanwhile is newer.
      if (isCurrent) setState({ ...Object.fromEntries(loaded), ...pushed });
    },
    () => {},
  );
  const stop = onNativeEvent(DeviceEventEnum.SUB_DEVICE_FUN_CHANGE, (payload) => {
    const values = readValues(payload) ?? {};
    pushed = { ...pushed, ...values };
    setState(values);
  });
  return () => {
    isCurrent = false;
    stop();
  };
}

/** Follows a sub-device. Returns the value of one function, or without a key all values. */
export function useSubDeviceFunValMap(deviceId: string | undefined, funNo?: string) {
  useEffect(() => (deviceId ? follow(deviceId) : undefined), [deviceId]);
  return useSubDeviceFunValMapStore((values) => (funNo ? values[funNo] : values));
}
