import { useEffect, useRef, useState } from 'react';
import { useSecondsLeft } from '#/common/display/useSecondsLeft';
import { applyWrites } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { countdownStart, securityState, setArmed, type SecurityMode, type SecurityState } from '#/device/security';

type Occasion = { isArming: boolean; alarm?: string; still?: boolean };

/**
 * Has the alarm report what is left of a running delay: on opening, with each new alarm, and when it is being armed, for a phone that hears of
 * that late only has the seconds of its beginning.
 */
export function useSyncedTime(deviceId: string, { isArming, alarm, still }: Occasion) {
  /** A list may use a tile again for another device. */
  const openedFor = useRef('');
  useEffect(() => {
    if (still) return;
    if (openedFor.current !== deviceId || alarm || isArming) void ServiceApi.syncTime({ deviceId });
    openedFor.current = deviceId;
  }, [deviceId, alarm, isArming, still]);
  // The alarm's report is a push, too.
  useOnEvents(isArming && !still ? ['pushes_missed'] : [], () => void ServiceApi.syncTime({ deviceId }));
}

/** The alarm's state and its countdown, for its tile and its page. */
export function useSecurity(deviceId: string) {
  const values = useDeviceFunValMap(deviceId);
  const [lastPhase, setLastPhase] = useState<SecurityState['phase']>();
  const state = { ...securityState(values, lastPhase), time: values.time };
  if (values.status && state.phase !== lastPhase) setLastPhase(state.phase);

  const [seen, setSeen] = useState(state);
  const [run, setRun] = useState({ from: state.delay });
  const [ownStart, setOwnStart] = useState<number>();
  if (JSON.stringify(state) !== JSON.stringify(seen)) {
    const from = countdownStart(seen, state, ownStart);
    if (from !== undefined) setRun({ from });
    if (state.phase !== seen.phase) setOwnStart(undefined);
    setSeen(state);
  }

  return {
    state,
    left: useSecondsLeft(run),
    /** The `alarm` value while there is an alarm. It changes with each new cause. */
    alarm: state.alarming ? values.alarm : undefined,
    /** Counts down from `seconds` until the alarm reports its own time. */
    arm: (mode: SecurityMode, seconds: number) => {
      setOwnStart(seconds);
      applyWrites(deviceId, setArmed(mode, true));
    },
  };
}
