import type { DeviceRecord, FunEntry } from '#/service/records';

const isSecretName = (name: string) =>
  /pwd|passw|psw|secret|qrcode|token|credential|cookie|(^|_)(pin|psk)($|_)|(net|network|api|app|auth)_?key/i.test(name);

/** Such a value is never written to storage. A value in JSON may have a secret among its members, as a music host's `party` does. */
export const isSecretFun = (funNo: string, funVal = '') =>
  isSecretName(funNo) || [...funVal.matchAll(/"([^"\\]*)\\*"\s*:/g)].some(([, member = '']) => isSecretName(member));

const holdsSecret = ({ funNo, funVal }: FunEntry) => !!funVal && isSecretFun(funNo, funVal);

/** A device without its secrets, safe for unencrypted storage. `properties` can contain passwords. */
export function storable(device: DeviceRecord): DeviceRecord {
  return {
    ...device,
    properties: undefined,
    funList: device.funList?.map((fun) => (holdsSecret(fun) ? { ...fun, funVal: undefined } : fun)),
  };
}
