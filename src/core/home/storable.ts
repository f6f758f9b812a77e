import type { DeviceRecord, FunEntry } from '#/service/records';

/** The value of such a function is never written to storage. */
export const isSecretFun = (funNo: string) =>
  /pwd|passw|psw|secret|qrcode|token|credential|cookie|(^|_)(pin|psk)($|_)|(net|network|api|app|auth)_?key/i.test(funNo);

const holdsSecret = ({ funNo, funVal }: FunEntry) => !!funVal && isSecretFun(funNo);

/** A device without its secrets, safe for unencrypted storage. `properties` can contain passwords. */
export function storable(device: DeviceRecord): DeviceRecord {
  return {
    ...device,
    properties: undefined,
    funList: device.funList?.map((fun) => (holdsSecret(fun) ? { ...fun, funVal: undefined } : fun)),
  };
}
