import type { OperationName } from '#/service';
import type { Context } from '../cloud/context';
import * as families from './families';

/**
 * By operation name. Where rows share a path, one handler serves them all. A row without one is answered with an empty
 * `obj`. Each handler is checked against its row where it is written; here they all have one type.
 */
export const handlers: Record<string, (fields: object, context: Context) => unknown> = {};

for (const family of Object.values(families)) {
  const duplicate = Object.keys(family).find((name) => name in handlers);
  if (duplicate) throw new Error(`Two files in simulator/service answer ${duplicate}.`);
  Object.assign(handlers, family);
}

/** Every other operation needs a token. */
export const openToAll: readonly OperationName[] = [
  'loginIn',
  'loginInByWxCode',
  'loginInByAppleId',
  'sendVerifyCode',
  'verifyCode',
  'loginByCode',
  'modifyPasswordByCode',
  'loginOut',
  // The push channel is open before anybody signs in.
  'getSocketUrl',
];
