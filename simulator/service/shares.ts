import { categories } from '#/device/categories';
import type { ShareInfo } from '#/service/auth';
import { accessChanged, stamp } from '../changes';
import { categoryName } from '../cloud/categoryNames';
import { hasRight, type Context } from '../cloud/context';
import { homeOfShare, homesSeenBy, isRunning, sharesOf, type Share } from '../cloud/guests';
import { flag, text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { listOf } from '../cloud/things';
import { accountNamed, homesOf, membershipOf, newSecret, now, type Home } from '../world';
import { notifyOfShare } from './notify';

/** Node's timers take no more than about 24 days. */
const LONGEST_WAIT = 20 * 24 * 3600_000;

const liveShares = ({ world }: Context) => [...sharesOf(world)].filter((share) => homeOfShare(world, share));

const shareOf = (context: Context, shareId: string, ...sides: ('from' | 'to')[]) =>
  liveShares(context).find((share) => share.shareId === shareId && sides.some((side) => share[side] === context.account.memberId)) ??
  refuse('This share does not exist.', '分享不存在');

const nameOf = ({ world }: Context, id: string) => world.accounts.find(({ memberId }) => memberId === id)?.nickName ?? '';

function stateOfShare({ world, say }: Context, share: Share) {
  if (!share.forever && share.endTime <= now(world)) return say('Expired', '已过期');
  if (!share.accepted) return say('Pending', '待接受');
  return isRunning(world, share) ? say('Accepted', '已接受') : say('Not started', '未生效');
}

/** Tells the guest's phones what they see now, and again when the period begins or ends. */
function notifyGuest(context: Context, share: Share) {
  const { world } = context;
  const home = world.homes.find(({ homeId }) => homeId === share.homeId);
  if (!home || !share.accepted) return;
  stamp(home, 'device');
  stamp(home, 'scene');
  const hasAccess = homesSeenBy(world, { memberId: share.to }).some(({ homeId }) => homeId === home.homeId);
  accessChanged(context, home, share.to, hasAccess ? 'changed' : 'lost');
  const next = [share.startTime, share.endTime].find((time) => time > now(world));
  if (share.forever || next === undefined) return;
  // A saved change replaces the record, which ends this one's timer.
  context.after(Math.min(next - now(world) + 1, LONGEST_WAIT), () => sharesOf(world).has(share) && notifyGuest(context, share));
}

function endShare(context: Context, share: Share) {
  sharesOf(context.world).delete(share);
  notifyGuest(context, share);
}

/** Returns whether the caller had such a share to refuse. */
export function refuseReceivedShare(context: Context, shareId: string) {
  const share = liveShares(context).find((each) => each.shareId === shareId && each.to === context.account.memberId);
  if (share) endShare(context, share);
  return !!share;
}

function formOf(context: Context, home: Home, share?: Share): ShareInfo {
  return {
    uuid: share?.shareId ?? '',
    homeId: home.homeId,
    tel: share?.tel ?? '',
    startTime: share?.startTime,
    endTime: share?.endTime,
    forever: share?.forever ?? false,
    authLevel: share?.admin ?? false,
    lstLayer: home.floors.map(({ structId, structName, rooms }) => ({
      layerId: structId,
      layerName: structName,
      selected: !!share?.floorIds.includes(structId),
      lstRoom: rooms.map((room) => ({
        roomId: room.structId,
        roomName: room.structName,
        selected: !!share?.roomIds.includes(room.structId),
      })),
    })),
    lstCategory: categories.map(({ uuid }) => ({
      uuid,
      categoryName: categoryName(context, uuid),
      selected: !!share?.categoryIds.includes(uuid),
    })),
  };
}

function guestOf(context: Context, home: Home, tel: string) {
  const { memberId } = accountNamed(context.world, tel) ?? refuse('This account is not registered.', '该账号未注册');
  if (membershipOf(home, memberId)) refuse('This person is already a member of the home.', '该用户已是家庭成员');
  if (liveShares(context).some(({ homeId, to }) => homeId === home.homeId && to === memberId))
    refuse('This home is already shared with this person.', '已向该用户分享过此家庭');
  return memberId;
}

const managedHomes = ({ world, account }: Context) => homesOf(world, account).filter((home) => hasRight(home, account, 'manager'));

export const shares: Handlers<'auth'> = {
  getShareManageList: (_, context) => ({
    canAdd: managedHomes(context).length > 0,
    lst: managedHomes(context).flatMap(({ homeId, homeName }) => {
      const given = liveShares(context).filter((share) => share.homeId === homeId && share.from === context.account.memberId);
      const lst = given.map((share) => ({
        uuid: share.shareId,
        memberName: nameOf(context, share.to),
        memberDesc: share.tel,
        authStatusMsg: stateOfShare(context, share),
      }));
      return lst.length > 0 ? [{ homeId, homeName, lst }] : [];
    }),
  }),

  getReceiptManageList: (_, context) => ({
    lst: liveShares(context)
      .filter(({ to }) => to === context.account.memberId)
      .map((share) => ({
        uuid: share.shareId,
        homeId: share.homeId,
        homeName: homeOfShare(context.world, share)?.homeName,
        receiptMsg: context.say(`Shared by ${nameOf(context, share.from)}`, `来自${nameOf(context, share.from)}的分享`),
        needReceipt: !share.accepted,
      })),
  }),

  getShareInfoForm({ id, homeId }, context) {
    if (!id) return formOf(context, context.homeWith('manager', homeId));
    const share = shareOf(context, id, 'from', 'to');
    return formOf(context, homeOfShare(context.world, share)!, share);
  },

  addOrUpdateShareInfo({ body: form }, context) {
    const old = form.uuid ? shareOf(context, text(form.uuid), 'from') : undefined;
    const home = context.homeWith('manager', old?.homeId ?? form.homeId);
    const floors = listOf(form.lstLayer ?? []);
    const share: Share = {
      ...(old ?? {
        shareId: newSecret(),
        homeId: home.homeId,
        from: context.account.memberId,
        to: guestOf(context, home, text(form.tel)),
        tel: text(form.tel),
        accepted: false,
      }),
      startTime: Number(form.startTime) || 0,
      endTime: Number(form.endTime) || 0,
      forever: flag(form.forever),
      admin: flag(form.authLevel),
      floorIds: floors.filter(({ selected }) => selected).map(({ layerId }) => text(layerId)),
      roomIds: floors.flatMap(({ lstRoom = [] }) => listOf(lstRoom).filter(({ selected }) => selected)).map(({ roomId }) => text(roomId)),
      categoryIds: listOf(form.lstCategory ?? [])
        .filter(({ selected }) => selected)
        .map(({ uuid }) => text(uuid)),
    };
    if (!share.forever && share.endTime <= share.startTime) refuse('The share must end after it starts.', '结束时间必须晚于开始时间');
    if (old) sharesOf(context.world).delete(old);
    sharesOf(context.world).add(share);
    notifyGuest(context, share);
    const guest = context.world.accounts.find(({ memberId }) => memberId === share.to);
    if (!old && guest) notifyOfShare(context, guest, home);
  },

  receiptShare({ shareId }, context) {
    const share = shareOf(context, shareId, 'to');
    if (!share.forever && share.endTime <= now(context.world)) refuse('This share has expired.', '分享已过期');
    share.accepted = true;
    notifyGuest(context, share);
  },

  delShare: ({ shareId }, context) => endShare(context, shareOf(context, shareId, 'from')),
  delReceiptShare: ({ shareId }, context) => endShare(context, shareOf(context, shareId, 'to')),
};
