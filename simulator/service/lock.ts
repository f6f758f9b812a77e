import { randomInt } from 'node:crypto';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { deviceIn } from '../world';

/** A lock has one temporary password: a new one ends the old. */
function password({ deviceId, regenerate }: { deviceId: string; regenerate: string }, { home, world }: Context) {
  if (deviceIn(home, deviceId)?.categoryId !== '2') refuse('This lock does not exist.', '门锁不存在');
  const passwords = (world.lockPasswords ??= {});
  const old = passwords[deviceId];
  // Any six digits but the last ones.
  if (!old || flag(regenerate)) passwords[deviceId] = String((Number(old ?? 0) + randomInt(1, 1e6)) % 1e6).padStart(6, '0');
  return { password: passwords[deviceId]! };
}

export const lock: Handlers<'dsm'> & Handlers<'gatelock'> = { getDynamicPassword: password, getDJPassword: password };
