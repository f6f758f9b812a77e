import { randomBytes, randomInt } from 'node:crypto';
import type { Context } from '../cloud/context';
import { flag, type Handlers } from '../cloud/handler';
import { mayEdit } from '../cloud/records';
import { refuse } from '../cloud/refuse';
import { storedRecord } from '../cloud/storedRecord';
import { managedHome, nameOf } from '../cloud/things';
import { control } from '../device/control';
import { stateOf } from '../state';
import { deviceIn, now, type Device, type Home } from '../world';

function lockIn(home: Home, deviceId: string) {
  const device = deviceIn(home, deviceId);
  return device?.categoryId === '2' ? device : refuse('This lock does not exist.', '门锁不存在');
}

const temporaryOf = stateOf((_lock: Device) => ({ password: '', madeAt: 0 }));
const TEMPORARY_MS = 30 * 60_000;

/** A lock has one temporary password: a new one ends the old, and so does half an hour. */
function password({ deviceId, regenerate }: { deviceId: string; regenerate: string }, { home, world }: Context) {
  const temporary = temporaryOf(lockIn(home, deviceId));
  const old = temporary.password;
  if (flag(regenerate) || now(world) - temporary.madeAt > TEMPORARY_MS) {
    // Any six digits but the last ones.
    temporary.password = String((Number(old) + randomInt(1, 1e6)) % 1e6).padStart(6, '0');
    temporary.madeAt = now(world);
  }
  return { password: temporary.password };
}

const settings = storedRecord(() => ({
  notifyStatus: 1,
  canCloudOpen: false,
  cloudToken: '',
  lstUser: ['Mara', 'Jonas', 'Cleaner'].map((nickName, index) => ({ userKey: String(index + 1), nickName })),
}));

const userIn = <User extends { userKey: string }>(users: User[], userKey: string) =>
  users.find((user) => user.userKey === userKey) ?? refuse('This user does not exist.', '用户不存在');

const managedDoor = (context: Context, deviceId: string) => (lockIn(managedHome(context), deviceId).door ??= {});

const turn = (open: boolean) => (fields: { deviceId: string; password: string }, context: Context) => {
  const { deviceId, online, door = {} } = lockIn(context.home, fields.deviceId);
  if (door.password && fields.password !== door.password) refuse('The password is wrong.', '密码错误');
  if (!open && !door.canClose) refuse('This lock cannot be locked from the app.', '该门锁不支持远程关锁');
  if (!online || door.jammed) refuse('The lock does not answer.', '门锁无响应');
  control(context, context.home, deviceId, 'status', String(open));
};

export const lock: Handlers<'dsm'> & Handlers<'gatelock'> & Handlers<'device'> = {
  getDynamicPassword: password,
  getDJPassword: password,
  getGateLockExPageInfo({ deviceId }, context) {
    const { pageType, door = {} } = lockIn(context.home, deviceId);
    const showType = { dsmlock: 'dsm', djlock: 'djlock' }[pageType];
    return { showType, openType: door.password ? 1 : 0, canClose: !!door.canClose, hasAuthOpen: true, showLockSetting: mayEdit(context) };
  },
  openGateLockByPassword: turn(true),
  closeGateLockByPassword: turn(false),

  getGateLockExConfig({ deviceId }, context) {
    const device = lockIn(managedHome(context), deviceId);
    const { password, canClose = false } = device.door ?? {};
    return { ...settings.of(device), canSetPwd: true, hasPwd: !!password, showCloseSetting: true, canClose, showUserConfig: true };
  },
  modifyOpenPassword({ deviceId, password }, context) {
    if (!/^(\d{6})?$/.test(password)) refuse('The password must have six digits.', '密码必须为6位数字');
    if (/^(\d)\1+$/.test(password)) refuse('This password is too easy to guess.', '密码过于简单');
    managedDoor(context, deviceId).password = password;
  },
  changeGateLockCanCloseSetting({ deviceId, canClose }, context) {
    managedDoor(context, deviceId).canClose = flag(canClose);
  },
  updateNotifyStatus: settings.set(({ notifyStatus }) => ({ notifyStatus: Number(flag(notifyStatus)) })),
  changeCloudOpen: settings.set(({ canOpen }) => ({
    canCloudOpen: flag(canOpen),
    cloudToken: flag(canOpen) ? randomBytes(4).toString('hex') : '',
  })),
  modifyUserNickName: settings.set(({ userKey, nickName }, { lstUser }) => {
    const renamed = userIn(lstUser, userKey);
    return { lstUser: lstUser.map((user) => (user === renamed ? { userKey, nickName: nameOf(nickName) } : user)) };
  }),
  deleteGateLockUserConfig: settings.set(({ userKey }, { lstUser }) => {
    const deleted = userIn(lstUser, userKey);
    return { lstUser: lstUser.filter((user) => user !== deleted) };
  }),
};
