import { zoneClock } from '#/core/format/zone';
import { kindOf } from '#/device/kinds';
import type { DeviceLogRow } from '#/service/device';
import { toFunKey } from '#/service/funKey';
import { logDays, zoneOf } from '../cloud/calendar';
import type { Context } from '../cloud/context';
import type { Handlers } from '../cloud/handler';
import { deviceOf, pageOf } from '../cloud/things';
import { funOf, isOn, membersOf } from '../device/behaviour';
import { AT_HOME, Status } from '../device/security';
import { changesOf, eventsOf, type Happening } from '../history/journal';
import type { Device } from '../world';

function describedAlarm({ say }: Context, { funNo, funVal }: Happening) {
  const { level, status, type } = membersOf(funVal);
  if (funNo === 'alarm') return level ? say('Alarm triggered', '已触发报警') : say('Alarm stopped', '已解除报警');
  if (status === Status.off) return say('Disarmed', '已撤防');
  return type === AT_HOME ? say('Armed at home', '已在家布防') : say('Armed away', '已外出布防');
}

function described(context: Context, device: Device, happening: Happening) {
  const { say } = context;
  const { funNo, funVal } = happening;
  if (device.pageType === 'defaultsecurity') return describedAlarm(context, happening);
  const { funNoName, funVals, unit = '' } = funOf(device, funNo) ?? {};
  const on = isOn(funVal);
  if (funNo === 'switch' || funNo === 'plug_status') return on ? say('Switched on', '已打开') : say('Switched off', '已关闭');
  if (funNo === 'status' && kindOf(device.pageType).body === 'lock') return on ? say('Unlocked', '已开锁') : say('Locked', '已上锁');
  if (funNo === 'report_status01') return on ? say('Someone there', '有人') : say('Nobody there', '无人');
  if (funNo === 'status' && ['doorsensor', 'winsensor'].includes(device.pageType))
    return on ? say('Opened', '打开') : say('Closed', '关闭');
  if (funNo === 'status' && device.categoryId === '3') return on ? say('Triggered', '已触发') : say('Back to normal', '恢复正常');
  return `${funNoName}: ${funVals?.[funVal] ?? funVal + unit}`;
}

type Asked = { deviceId: string; pageNo: string; pageSize: string; funNo?: string };

function rows({ deviceId, pageNo, pageSize, funNo }: Asked, context: Context) {
  const device = deviceOf(context.home, deviceId);
  const zone = zoneOf(context);
  const all = funNo ? changesOf(context.journal, device, toFunKey(funNo), zone) : eventsOf(context.journal, device, zone);
  const { list, total } = pageOf<Happening>(all, pageNo, pageSize);
  const rowOf = (happening: Happening): DeviceLogRow & { logDate: string } => {
    const { id, at, cause } = happening;
    const clock = new Date(zoneClock(zone, at)).toISOString();
    const desc = described(context, device, happening);
    const fromDesc = cause ? context.say(...cause) : '';
    return { uuid: id, logDate: clock.slice(0, 10), logTime: clock.slice(11, 16), logTimeStamp: at, desc, fromDesc };
  };
  return { list: list.map(rowOf), total };
}

export const deviceLogs: Handlers<'device'> = {
  getDeviceFunLogs: (asked, context) => ({ ...rows(asked, context), currentPage: Math.max(Number(asked.pageNo) || 1, 1) }),
  getDeviceStatLog4Page: rows,

  getTriggerLog4Page(asked, context) {
    const { list, total } = rows(asked, context);
    return { list: logDays(context, list), total };
  },
};
