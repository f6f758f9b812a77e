import { dsm } from '#/service/dsm';
import { gatelock } from '#/service/gatelock';
import { call, cachedResponse, type CallOptions } from '../call';

type PasswordRow = typeof dsm.getDynamicPassword | typeof gatelock.getDJPassword;

/** A request for a new password never uses the cache. The new password invalidates the old one, so it replaces the cached one. */
const password =
  (row: PasswordRow) =>
  ({ deviceId, regenerate }: { deviceId: string; regenerate: 0 | 1 }, options?: CallOptions) =>
    regenerate
      ? call({ ...row, cache: undefined }, { deviceId, regenerate }, options, (obj) =>
          cachedResponse(row, { deviceId, regenerate: 0 }).write({ code: '200', obj }),
        )
      : call(row, { deviceId, regenerate }, options);

export const lockOperations = { getDynamicPassword: password(dsm.getDynamicPassword), getDJPassword: password(gatelock.getDJPassword) };
