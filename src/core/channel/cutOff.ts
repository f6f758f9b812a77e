// Whether the phone is cut off from the home, so that the values it has may be out of date. While no pushes arrive it polls the service.
import { getHomeId, rememberHome } from '../account/session';
import { emitMsg } from '../events/bus';
import { isRecent } from '../format/check';
import { refreshDeviceAllVal } from '../home/refresh';
import { logEvent } from '../log';
import { atRandomWithin } from './backoff';

/** Most gaps are shorter than this, and need no request. */
const POLL_AFTER_MS = 2000;
/** Without an answer by then the phone counts as cut off. */
const ANSWER_TIMEOUT_MS = 6000;
/** How often it polls. Some networks let requests pass, but no push channel. */
const POLL_EVERY_MS = 15_000;

/** Until `trustedUntil` the last values count as current, even without an answer. */
type Gap = { timer?: ReturnType<typeof setTimeout>; trustedUntil: number };

let cutOff = false;
/** Set while no pushes arrive. */
let gap: Gap | undefined;
/** When pushes came back, as long as what was missed before has not been loaded. */
let catchingUpSince: number | undefined;

/** For a single device ask `isUnreachable`. */
export const isCutOff = () => cutOff;

function setCutOff(now: boolean) {
  if (!now) catchingUpSince = undefined;
  if (now === cutOff) return;
  cutOff = now;
  logEvent(now ? 'Cut off from the home.' : 'The home answers again.');
  emitMsg('cut_off_change');
}

const pollIn = (ms: number, thisGap: Gap) => void (thisGap.timer = setTimeout(() => void poll(thisGap), atRandomWithin(ms)));

async function poll(thisGap: Gap) {
  thisGap.timer = setTimeout(setCutOff, ANSWER_TIMEOUT_MS, true);
  emitMsg('home_polled');
  const isSameHome = rememberHome();
  // Without a home there are no values.
  const isCurrent = !getHomeId() || (await refreshDeviceAllVal());
  if (gap !== thisGap) return;
  if (!isSameHome()) return restartGap();
  clearTimeout(thisGap.timer);
  if (!isCurrent && Date.now() < thisGap.trustedUntil) return pollIn(POLL_AFTER_MS, thisGap);
  setCutOff(!isCurrent);
  pollIn(POLL_EVERY_MS, thisGap);
}

/**
 * Pushes have stopped, or are yet to begin. If they came until now, the values are trusted for some seconds more, so that a lift doesn't turn
 * the page pale and back.
 */
export function beginGap({ wasReceiving = false } = {}) {
  if (gap) return;
  gap = { trustedUntil: wasReceiving ? Date.now() + POLL_AFTER_MS + ANSWER_TIMEOUT_MS : 0 };
  pollIn(POLL_AFTER_MS, gap);
}

export function endGap() {
  clearTimeout(gap?.timer);
  gap = undefined;
}

/** Pushes arrive again. Call `endCutOff` once what was missed has been loaded: until then nobody knows how the home is. */
export function beginCatchUp() {
  endGap();
  catchingUpSince ??= Date.now();
}

export const endCutOff = () => setCutOff(false);

/** What was missed could not be loaded. A home that only takes long to answer isn't cut off, for its pushes arrive. */
export function catchUpFailed() {
  if (catchingUpSince !== undefined && !isRecent(catchingUpSince, ANSWER_TIMEOUT_MS)) setCutOff(true);
}

/**
 * Starts the gap's times again, because the app is back from the background or shows another home. With `stillTrusted` only the network has
 * changed, which makes the values no older.
 */
export function restartGap({ stillTrusted = false } = {}) {
  if (!gap) return;
  const { trustedUntil } = gap;
  endGap();
  beginGap();
  if (stillTrusted) gap.trustedUntil = trustedUntil;
}
