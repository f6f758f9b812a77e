import { stateOf } from '../state';
import type { Session } from '../world';
import type { Context } from './context';
import { text } from './handler';
import { refuse } from './refuse';

/** The requests that work devices. */
const worksDevices = [
  'openGateLockByPassword',
  'closeGateLockByPassword',
  'triggerCategoryBtn',
  'triggerRemoteFunScene',
  'exVoiceMsg',
  'changeStructCategoryFun',
  'selectCleaning',
  'changeLockStatus',
  'controlWindow',
  'changeClimateStatus',
];

/** The app waits no longer for an answer. */
const LIFETIME_MS = 10_000;

/** By how much a phone's clock is ahead of ours. Its registration for the pushes tells. */
export const clockOf = stateOf((_session: Session): { ahead?: number } => ({}));

/**
 * A line that seemed dead may still deliver a request that the app has given up. Nobody may be at the door by then that it would open. `sentAt`
 * is the phone's time in seconds. Without it, or before the phone has registered, the request counts.
 */
export function refuseLate({ world, operator, announce, request, token }: Context, name: string, sentAt: unknown) {
  const session = worksDevices.includes(name) && world.sessions.find((each) => each.token === token);
  const { ahead } = session ? clockOf(session) : {};
  const age = Date.now() + Number(ahead) - 1000 * Number(sentAt);
  if (!(age > LIFETIME_MS)) return;
  operator.log.add('tooLate', { channel: 'request', event: name, age });
  // Or the phone's clock was set back since. It registers anew, which tells its time.
  announce(text(request.headers.homeid), 'reReg', {});
  refuse('This came too late. Please try again.', '请求超时，请重试');
}
