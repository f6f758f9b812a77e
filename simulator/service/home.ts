import type { FamilyMember } from '#/service/home';
import { accessChanged } from '../changes';
import { districtName } from '../cloud/cities';
import { hasRight, type Context, type Right } from '../cloud/context';
import { fileUrl } from '../cloud/files';
import { homesSeenBy, shareBehind, sharesOf } from '../cloud/guests';
import { flag, text, type Handlers } from '../cloud/handler';
import { managedMember, memberOf } from '../cloud/members';
import { refuse } from '../cloud/refuse';
import { buildHome } from '../homes/build';
import { isVariable } from '../scene/variables';
import { leaveHome, newId, removeHome, roomsOf, today, type Home } from '../world';

function homeList({ world, account, say }: Context, right: Right) {
  const homes = homesSeenBy(world, account).filter((home) => hasRight(home, account, right));
  const counted = (count: number, noun: string) => `${count} ${noun}${count === 1 ? '' : 's'}`;
  return {
    lst: homes.map((home) => {
      const rooms = roomsOf(home).length;
      const devices = home.devices.length;
      const homeDesc = say(`${counted(rooms, 'room')} · ${counted(devices, 'device')}`, `${rooms}个房间 · ${devices}个设备`);
      return { homeId: home.homeId, homeName: home.homeName, homeDesc };
    }),
  };
}

const familyOf = (context: Context, home: Home) =>
  home.members.flatMap((member): FamilyMember | [] => {
    const account = context.world.accounts.find(({ memberId }) => memberId === member.memberId);
    if (!account) return [];
    return {
      ...member,
      memberName: member.remarkName || account.nickName,
      nickName: account.nickName,
      headImg: fileUrl(context, account.avatarId),
      admin: member.memberId === home.ownerId,
      tel: account.tel ?? account.email ?? '',
    };
  });

const nameOfHome = (name: unknown) => text(name).trim() || refuse('A home needs a name.', '请输入家庭名称');

function defaultFloors({ say }: Context, oneStorey: boolean) {
  const living = [say('Living room', '客厅'), say('Kitchen', '厨房')];
  const sleeping = [say('Bedroom', '卧室'), say('Bathroom', '卫生间')];
  const ground = say('Ground floor', '一楼');
  if (oneStorey) return [{ name: ground, rooms: [...living, ...sleeping] }];
  return [
    { name: ground, rooms: living },
    { name: say('Upstairs', '二楼'), rooms: sleeping },
  ];
}

export const home: Handlers<'home'> = {
  getFamilyHomeManageList: (_, context) => homeList(context, 'member'),
  getAdminHomeManageList: (_, context) => homeList(context, 'manager'),

  getHomeForm({ homeId }, context) {
    const home = context.homeWith('member', homeId);
    const isOwner = hasRight(home, context.account, 'owner');
    return {
      homeName: home.homeName,
      cityId: home.cityId,
      cityName: home.cityName,
      canEditRoom: hasRight(home, context.account, 'rooms'),
      canDel: true,
      admin: isOwner,
      forbidDebug: home.forbidDebug,
      showForbidDebug: isOwner,
      members: shareBehind(home) ? [] : familyOf(context, home),
      deviceNum: home.devices.filter((device) => !isVariable(device)).length,
      roomNum: roomsOf(home).length,
    };
  },

  addHome({ homeName, cityId, cityName, addDefaultStruct, structType }, context) {
    const { world, account } = context;
    const home = buildHome(world, {
      homeName: nameOfHome(homeName),
      homeId: newId(world),
      cityId: text(cityId),
      cityName: text(cityName),
      ownerId: account.memberId,
      members: [{ memberId: account.memberId, authLevel: 1, joinDate: today(world) }],
      floors: flag(addDefaultStruct) ? defaultFloors(context, text(structType) === '1') : [],
    });
    world.homes.push(home);
  },

  /** Its creator deletes a home; anybody else leaves it. */
  delHome({ homeId }, context) {
    const { world, account } = context;
    const home = context.homeWith('member', homeId);
    const share = shareBehind(home);
    if (share) return void sharesOf(world).delete(share);
    if (!hasRight(home, account, 'owner')) return leaveHome(world, home, account.memberId);
    const guests = [...sharesOf(world)].filter((each) => each.homeId === home.homeId).map(({ to }) => to);
    removeHome(world, home);
    for (const memberId of [...home.members.map((member) => member.memberId), ...guests])
      if (memberId !== account.memberId) accessChanged(context, home, memberId, 'lost');
  },

  changeHomeAdmin({ homeId, memberId }, context) {
    const home = context.homeWith('owner', homeId);
    memberOf(home, memberId).authLevel = 1;
    home.ownerId = memberId;
    for (const person of [memberId, context.account.memberId]) accessChanged(context, home, person, 'changed');
  },

  setFamilyMemberAuthLevel({ homeId, memberId, authLevel }, context) {
    const home = context.homeWith('people', homeId);
    managedMember(home, memberId).authLevel = flag(authLevel) ? 1 : 0;
    accessChanged(context, home, memberId, 'changed');
  },

  modifyCityId({ homeId, cityId }, context) {
    const home = context.homeWith('manager', homeId);
    Object.assign(home, { cityId, cityName: districtName(context, cityId) ?? refuse('There is no such district.', '地区不存在') });
  },

  setFamilyMemberRemark({ homeId, memberId, remarkName }, { homeWith }) {
    memberOf(homeWith('people', homeId), memberId).remarkName = remarkName.trim();
  },

  modifyHomeName({ homeId, homeName }, { homeWith }) {
    homeWith('manager', homeId).homeName = nameOfHome(homeName);
  },

  setHomeForbidDebugStatus({ homeId, forbid }, { homeWith }) {
    homeWith('owner', homeId).forbidDebug = flag(forbid);
  },
};
