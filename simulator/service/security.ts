import { zoneClock } from '#/core/format/zone';
import { zoneOf } from '../cloud/calendar';
import { text, type Handlers } from '../cloud/handler';
import { deviceOf } from '../cloud/things';
import { membersOf } from '../device/behaviour';
import { reportProgress } from '../device/control';
import { CAUSE_MS, tripOf } from '../device/intrusion';
import { ARMING_MS } from '../device/security';
import { hasQuirk } from '../quirks';
import { deviceIn, now } from '../world';

export const security: Handlers<'security'> = {
  getSecurityDTO: () => ({ timeMap: { 1: { confirmDefendTime: ARMING_MS / 1000 } } }),
  getSecurityAlarmInfo({ deviceId }, context) {
    const alarm = deviceOf(context.home, deviceId);
    const sensor = deviceIn(context.home, text(membersOf(alarm.values.alarm).deviceId));
    const { at = now(context.world) } = tripOf(alarm);
    if (!sensor || (hasQuirk(context, 'lateCause') && now(context.world) < at + CAUSE_MS)) return {};
    const clock = new Date(zoneClock(zoneOf(context), at));
    return { time: clock.toISOString().slice(0, 19).replace('T', ' '), alarmInfo: sensor.name };
  },
  syncTime: ({ deviceId }, context) => reportProgress(context, context.home, deviceOf(context.home, deviceId)),
};
