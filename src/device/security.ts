import { checkParseInt, checkParseJson, isNumber } from '#/core/format/check';
import type { Write } from '#/core/home/control';
import type { FunValMap } from '#/core/home/values';
import type { SecurityRecord } from '#/service/security';

const phases = ['disarmed', 'arming', 'armed'] as const;
const Mode = { home: 1, away: 2 };
export type SecurityMode = keyof typeof Mode;

export type SecurityState = {
  phase: (typeof phases)[number];
  /** None while it reports that it is disarmed. */
  mode?: SecurityMode;
  alarming: boolean;
  /** Seconds of the delay that it last reported, if one runs. */
  delay?: number;
};

/** Every level except 0 is an alarm. Alarm systems report theirs as a number or a word, or leave it out. */
function isAlarming(alarm: string | undefined) {
  const { level } = checkParseJson(alarm);
  return !!alarm && !(isNumber(level) && Number(level) === 0);
}

/** A status that we don't know leaves the `last` phase. Without one it counts as disarmed: only the alarm can say that it is armed. */
export function securityState(values: FunValMap, last?: SecurityState['phase']): SecurityState {
  const { status, type } = checkParseJson(values.status);
  const { defence, alarm } = checkParseJson(values.time);
  const code = checkParseInt(status);
  const unreadable = !!values.status && status == null;
  const phase = (unreadable ? undefined : phases[code]) ?? last ?? 'disarmed';
  const alarming = isAlarming(values.alarm);
  const toArm = checkParseInt(defence);
  const toSound = checkParseInt(alarm);
  const isDisarmed = phase === 'disarmed' && code === 0;
  const mode = checkParseInt(type) === Mode.home ? 'home' : 'away';
  const delay = alarming ? toSound : toArm;
  return {
    phase,
    mode: isDisarmed ? undefined : mode,
    alarming,
    delay: toArm || toSound ? delay : undefined,
  };
}

/** A state with the text of the `time` that it was read from. */
export type SecurityReport = SecurityState & { time?: string };

/**
 * The seconds from which the countdown begins again after a change; none when it runs on.
 * `ownStart` is given when this phone has just armed, for the stored time is then that of an earlier arming.
 */
export function countdownStart(before: SecurityReport, now: SecurityReport, ownStart?: number) {
  const reported = now.time !== before.time || now.alarming !== before.alarming ? now.delay : undefined;
  const beginsArming = now.phase === 'arming' && before.phase !== 'arming';
  return reported ?? (beginsArming ? (ownStart ?? now.delay) : undefined);
}

/** Where the countdown of an own arming begins, by the exit delay in the alarm's record. */
export function exitCountdown(record: SecurityRecord | undefined) {
  const delay = record?.timeMap?.['1']?.confirmDefendTime ?? 0;
  return delay > 0 ? delay - 1 : 10;
}

export const silenceAlarm: Write[] = [{ funNo: 'alarm', value: JSON.stringify({ level: 0, deviceId: '' }) }];

export const setArmed = (mode: SecurityMode, armed: boolean): Write[] => [
  { funNo: 'status', value: JSON.stringify({ status: Number(armed), type: Mode[mode] }) },
];

/** What the one button of lists sends: it silences an alarm, or else disarms, or else arms for leaving. */
export const securityCommand = ({ alarming, mode }: SecurityState) => (alarming ? silenceAlarm : setArmed(mode ?? 'away', !mode));

/** The modes whose switches the page shows: both to arm, and the one that is on to disarm. */
export const offeredModes = ({ phase, mode, alarming }: SecurityState) =>
  (['away', 'home'] as const).filter((each) => each === mode || (phase === 'disarmed' && !alarming));
