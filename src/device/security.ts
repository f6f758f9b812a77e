import { checkParseInt, checkParseJson } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';

const phases = ['disarmed', 'arming', 'armed'] as const;
const Mode = { home: 1, away: 2 };

export type SecurityState = {
  phase: (typeof phases)[number];
  /** None while it reports that it is disarmed. */
  mode?: keyof typeof Mode;
  alarming: boolean;
  /** Seconds of the delay that it last reported, if one runs. */
  delay?: number;
};

/** A status that we don't know leaves the `last` phase. Without one, only 0 means disarmed. */
export function securityState(values: FunValMap, last?: SecurityState['phase']): SecurityState {
  const { status, type } = checkParseJson(values.status);
  const { defence, alarm } = checkParseJson(values.time);
  const code = checkParseInt(status);
  const unreadable = !!values.status && status == null;
  const phase = (unreadable ? last : (phases[code] ?? last ?? 'armed')) ?? 'disarmed';
  const alarming = checkParseInt(checkParseJson(values.alarm).level) !== 0;
  const [toArm, toSound] = [checkParseInt(defence), checkParseInt(alarm)];
  return {
    phase,
    mode: phase === 'disarmed' && code === 0 ? undefined : checkParseInt(type) === Mode.home ? 'home' : 'away',
    alarming,
    delay: toArm || toSound ? (alarming ? toSound : toArm) : undefined,
  };
}

/** Changes when a countdown must begin again, and with no other value of the device. */
export const countdownCause = ({ status, alarm, time }: FunValMap) => [status, alarm, time].join('\n');

/** The one button of lists: it silences, else disarms, else arms for leaving. */
export function securityCommand({ alarming, mode }: SecurityState): Write[] {
  if (alarming) return [{ funNo: 'alarm', value: JSON.stringify({ level: 0, deviceId: '' }) }];
  return [{ funNo: 'status', value: JSON.stringify(mode ? { status: 0, type: Mode[mode] } : { status: 1, type: Mode.away }) }];
}
