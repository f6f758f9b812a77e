// Whether film players answer. All callers that follow the same player share its requests.
import { sleep } from '../format/check';
import { number } from '../request/readers';
import { PlayerLocalApi } from './filmPlayer';

const PAUSE = 2000;
const TIMEOUT = 10_000;
/** The status codes of a player that is switched on: with a video, and without one. */
const THERE = [200, 804];

type Watch = { answers: boolean; listeners: Set<() => void>; round: number };
const watches = new Map<string, Watch>();

function watchOf(ip: string) {
  const watch = watches.get(ip) ?? { answers: false, listeners: new Set(), round: 0 };
  watches.set(ip, watch);
  return watch;
}

/**
 * Sends a request every two seconds. If an answer takes longer, the next request follows at once after it, or after its timeout of ten
 * seconds.
 */
async function poll(ip: string, watch: Watch) {
  const round = ++watch.round;
  const goesOn = () => watch.round === round && watch.listeners.size > 0;
  while (goesOn()) {
    const pause = sleep(PAUSE);
    const reply = await PlayerLocalApi.getPlayStatus(ip, { timeout: TIMEOUT, silent: true });
    if (!goesOn()) return;
    const answers = reply.ok && THERE.includes(number(reply.json.status) ?? 0);
    // A relay that refuses says nothing about the player.
    if (reply.fault !== 'refused' && watch.answers !== answers) {
      watch.answers = answers;
      watch.listeners.forEach((callback) => callback());
    }
    await pause;
  }
}

/**
 * Calls back at once and after every change with whether the player answers, until the returned function is called. False until the first
 * answer.
 */
export function followPlayer(ip: string, callback: (answers: boolean) => void) {
  const watch = watchOf(ip);
  const listener = () => callback(watch.answers);
  watch.listeners.add(listener);
  listener();
  if (watch.listeners.size === 1) void poll(ip, watch);
  return () => void watch.listeners.delete(listener);
}
