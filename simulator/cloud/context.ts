import type { FastifyRequest } from 'fastify';
import type { Simulation } from '../simulation';
import { membershipOf, type Account, type Home, type Service } from '../world';
import { homesSeenBy, shareBehind } from './guests';
import { text } from './handler';
import { refuse, unauthorized } from './refuse';

/**
 * A guest counts as a `member` of what was shared, and may be its `admin`. A `manager` is an administrator who belongs to the home. Most
 * of them manage both its `people` and its `rooms`.
 */
export type Right = 'member' | 'admin' | 'manager' | 'people' | 'rooms' | 'owner';

export function hasRight(home: Home, { memberId }: Account, right: Right) {
  const share = shareBehind(home);
  if (share) return right === 'member' || (right === 'admin' && share.admin);
  if (home.ownerId === memberId) return true;
  const membership = membershipOf(home, memberId);
  if (!membership || right === 'owner') return false;
  const { authLevel, manages = right } = membership;
  const isOthers = (right === 'people' || right === 'rooms') && manages !== right;
  return right === 'member' || (authLevel === 1 && !isOthers);
}

/** What a handler knows beside its fields. */
export type Context = ReturnType<typeof contextOf>;

export function contextOf(simulation: Simulation, request: FastifyRequest, service: Service) {
  const { world } = simulation;
  const token = text(request.headers.token);

  function signedIn() {
    const session = world.sessions.find((each) => each.token === token && each.service === service);
    return world.accounts.find(({ memberId }) => memberId === session?.memberId) ?? unauthorized();
  }

  /** A home that the caller belongs to, and has that right in. */
  function homeWith(right: Right, homeId: unknown) {
    const account = signedIn();
    const home = homesSeenBy(world, account).find((each) => each.homeId === text(homeId));
    if (!home) refuse('This home does not exist, or you are no longer a member.', '家庭不存在或您已不是该家庭成员');
    if (hasRight(home, account, right)) return home;
    return right === 'owner'
      ? refuse('Only the creator of the home can do this.', '仅家庭创建者可执行此操作')
      : refuse('Only an administrator of the home can do this.', '仅家庭管理员可执行此操作');
  }

  return {
    ...simulation,
    request,
    service,
    token,
    /** The address under which the caller reaches this server. */
    origin: `${request.protocol}://${request.host}`,
    /** One of two texts, by the caller's language. */
    say: (english: string, chinese: string) => (text(request.headers.language).startsWith('zh') ? chinese : english),
    signedIn,
    homeWith,
    get account() {
      return signedIn();
    },
    /** The home that the app shows; the caller's first one while it has chosen none. */
    get home() {
      return homeWith('member', request.headers.homeid || homesSeenBy(world, signedIn())[0]?.homeId);
    },
  };
}
