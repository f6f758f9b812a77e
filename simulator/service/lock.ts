import { randomInt } from 'node:crypto';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { control } from '../device/control';
import { stateOf } from '../state';
import { deviceIn, type Device, type Home } from '../world';

function lockIn(home: Home, deviceId: string) {
  const device = deviceIn(home, deviceId);
  return device?.categoryId === '2' ? device : refuse('This lock does not exist.', '门锁不存在');
}

const temporaryOf = stateOf((_lock: Device) => ({ password: '' }));

/** A lock has one temporary password: a new one ends the old. */
function password({ deviceId, regenerate }: { deviceId: string; regenerate: string }, { home }: Context) {
  const temporary = temporaryOf(lockIn(home, deviceId));
  const old = temporary.password;
  // Any six digits but the last ones.
  if (!old || flag(regenerate)) temporary.password = String((Number(old) + randomInt(1, 1e6)) % 1e6).padStart(6, '0');
  return { ...temporary };
}

const turn = (open: boolean) => (fields: { deviceId: string; password: string }, context: Context) => {
  const { deviceId, online, door = {} } = lockIn(context.home, fields.deviceId);
  if (door.password && fields.password !== door.password) refuse('The password is wrong.', '密码错误');
  if (!open && !door.canClose) refuse('This lock cannot be locked from the app.', '该门锁不支持远程关锁');
  if (!online || door.jammed) refuse('The lock does not answer.', '门锁无响应');
  control(context, context.home, deviceId, 'status', String(open));
};

export const lock: Handlers<'dsm'> & Handlers<'gatelock'> = {
  getDynamicPassword: password,
  getDJPassword: password,
  getGateLockExPageInfo({ deviceId }, context) {
    const { pageType, door = {} } = lockIn(context.home, deviceId);
    const showType = { dsmlock: 'dsm', djlock: 'djlock' }[pageType];
    return { showType, openType: door.password ? 1 : 0, canClose: !!door.canClose, hasAuthOpen: true, showLockSetting: mayEdit(context) };
  },
  openGateLockByPassword: turn(true),
  closeGateLockByPassword: turn(false),
};
