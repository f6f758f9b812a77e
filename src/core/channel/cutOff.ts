// Whether the phone still knows how the home is. While no pushes come it asks, and without an answer what it last heard may no longer be so.
import { getHomeId, markHome } from '../account/session';
import { emitMsg } from '../events/bus';
import { refreshDeviceAllVal } from '../home/refresh';

/** By then the phone is usually connected again. */
const ASK_AFTER_MS = 2000;
/** An answer takes less, also over a slow network. */
const ANSWER_LIMIT_MS = 6000;
/** Some networks let requests pass, but no push channel. What is shown there is hardly ever older than this. */
const ASK_AGAIN_MS = 15_000;

/** Until `trustedUntil` what was last heard counts even if nobody answers. */
type Gap = { timer?: ReturnType<typeof setTimeout>; trustedUntil: number };

let cutOff = false;
/** The present gap in the pushes. */
let gap: Gap | undefined;

/** For a single device ask `isUnreachable`. */
export const isCutOff = () => cutOff;

function setCutOff(now: boolean) {
  if (now === cutOff) return;
  cutOff = now;
  emitMsg('cut_off_change');
}

const askIn = (ms: number, own: Gap) => void (own.timer = setTimeout(() => void ask(own), ms));

async function ask(own: Gap) {
  own.timer = setTimeout(setCutOff, ANSWER_LIMIT_MS, true);
  const isSameHome = markHome();
  // Before the sign-in there is nothing to know.
  const knows = !getHomeId() || (await refreshDeviceAllVal({ patient: true }));
  if (gap !== own) return;
  if (!isSameHome()) return restartGap();
  clearTimeout(own.timer);
  if (!knows && Date.now() < own.trustedUntil) return askIn(ASK_AFTER_MS, own);
  setCutOff(!knows);
  askIn(ASK_AGAIN_MS, own);
}

/**
 * Pushes have stopped, or are yet to begin. What was heard until just now is trusted for a while, so that the page doesn't turn pale and back
 * in a lift.
 */
export function beginGap({ heardUntilNow = false } = {}) {
  if (gap) return;
  gap = { trustedUntil: heardUntilNow ? Date.now() + ASK_AFTER_MS + ANSWER_LIMIT_MS : 0 };
  askIn(ASK_AFTER_MS, gap);
}

/** Pushes come again. Call `knowHome` once what was missed has been loaded. */
export function endGap() {
  clearTimeout(gap?.timer);
  gap = undefined;
}

export const knowHome = () => setCutOff(false);

/**
 * Counts from now: the app is back from the background, where connections rest, or has gone to another home. With `stillTrusted` only the
 * network is another, or the old one again: it may take some seconds more to carry anything, and what was heard is no older for that.
 */
export function restartGap({ stillTrusted = false } = {}) {
  if (!gap) return;
  const { trustedUntil } = gap;
  endGap();
  beginGap();
  if (stillTrusted) gap.trustedUntil = trustedUntil;
}
