import type { DeviceRecord, FunEntry } from '#/service/records';

/** Such a function's value stays in memory. */
export const isSecretFun = (funNo: string) =>
  /pwd|passw|psw|secret|qrcode|token|credential|cookie|(^|_)(pin|psk)($|_)|(net|network|api|app|auth)_?key/i.test(funNo);

const holdsSecret = ({ funNo, funVal }: FunEntry) => !!funVal && isSecretFun(funNo);

/** A device as it may lie in a plain store. Its properties hold passwords. */
export function storable(device: DeviceRecord): DeviceRecord {
  return {
    ...device,
    properties: undefined,
    funList: device.funList?.map((fun) => (holdsSecret(fun) ? { ...fun, funVal: undefined } : fun)),
  };
}
