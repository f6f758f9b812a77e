import { expect, test } from 'vitest';
import { demoAccounts } from '../accounts';
import { testHome } from '../testing';

const [first, second] = demoAccounts;
const shared = { homeId: '2001' };
const villa = { homeId: '2002' };

async function start() {
  const home = await testHome();
  return { ...home, mara: await home.signIn(first), jonas: await home.signIn(second) };
}

test('a plain member changes nothing, and a stranger sees nothing', async () => {
  const { jonas, world } = await start();
  const before = structuredClone(world);
  const fields = { ...shared, memberId: second.memberId, memberIds: second.memberId, authLevel: '1', homeName: 'Mine' };
  for (const name of [
    'changeHomeAdmin',
    'setFamilyMemberAuthLevel',
    'setFamilyMemberRemark',
    'delFamilyMembers',
    'modifyHomeName',
    'setHomeForbidDebugStatus',
    'getFamilyMemberInviteQRCode',
    'getFamilyMemberInviteInfo4Share',
  ] as const)
    expect([name, (await jonas(name, fields)).code]).toEqual([name, '400']);
  for (const name of ['getHomeForm', 'getInviteMemberForm', 'delHome'] as const) expect((await jonas(name, villa)).code).toBe('400');
  expect(world).toEqual(before);
  expect((await jonas('getInviteMemberForm', shared)).obj?.canInvite).toBe(false);
  expect((await jonas('getAdminHomeManageList')).obj?.lst).toEqual([]);
});

test('a home is added, handed over, left and deleted', async () => {
  const { mara, jonas, world } = await start();
  await jonas('addHome', { homeName: 'Cabin', addDefaultStruct: 'true', structType: '1' });
  expect((await jonas('getFamilyHomeManageList')).obj?.lst[1]).toMatchObject({ homeName: 'Cabin', homeDesc: '4 rooms · 0 devices' });
  await mara('changeHomeAdmin', { ...shared, memberId: second.memberId });
  expect((await mara('delFamilyMembers', { ...shared, memberIds: second.memberId })).code).toBe('400');
  await mara('delHome', shared);
  expect((await jonas('getHomeForm', shared)).obj).toMatchObject({ admin: true, members: [{ memberId: second.memberId, admin: true }] });
  await jonas('delHome', shared);
  expect(world.homes.map(({ homeId }) => homeId)).not.toContain(shared.homeId);
});

test('an invitation waits for the one it names, and is answered once', async () => {
  const { mara, jonas } = await start();
  const invite = async () => {
    await mara('inviteFamilyMemberByTel', { ...villa, tel: second.phone, authAdmin: 'true' });
    return { shareId: Object.keys((await jonas('getNeedReceiveFamily')).obj ?? {}).join() };
  };
  const refused = await invite();
  expect((await mara('getNeedReceiveFamily')).obj).toEqual({});
  await jonas('refuseShare', refused);
  expect((await jonas('receiptFamilyMemberInvite', refused)).code).toBe('400');
  await jonas('receiptFamilyMemberInvite', await invite());
  expect((await jonas('getNeedReceiveFamily')).obj).toEqual({});
  expect((await jonas('getInviteMemberForm', villa)).obj?.canManageMember).toBe(true);
});

test('a code lets one in until it expires, and a link does too', async () => {
  const { mara, jonas, world } = await start();
  const picture = await fetch((await mara('getFamilyMemberInviteQRCode', villa)).obj ?? '');
  expect(await picture.text()).toMatch(/^GIF8/);
  const invitation = world.invitations[0]!;
  expect((await jonas('addFamilyMemberByCode', { code: invitation.shareId })).code).toBe('200');
  await mara('delFamilyMembers', { ...villa, memberIds: second.memberId });
  invitation.expires = Date.now() - 1;
  expect((await jonas('addFamilyMemberByCode', { code: invitation.shareId })).code).toBe('400');
  const link = new URL((await mara('getFamilyMemberInviteInfo4Share', villa)).obj?.url ?? '');
  expect((await jonas('addFamilyMemberById', { id: link.searchParams.get('inviteId') ?? '' })).code).toBe('200');
});

test('the family sees a new name and picture; an account goes only when nobody depends on it', async () => {
  const { mara, jonas } = await start();
  const imgData = Buffer.from('ffd8ffe000', 'hex').toString('base64');
  await jonas('modifyMemberName', { name: 'Jo' });
  await jonas('uploadHeadImg', { imgData });
  const seen = (await mara('getHomeForm', shared)).obj?.members[1];
  expect(seen?.memberName).toBe('Jo');
  expect((await fetch(seen?.headImg ?? '')).headers.get('content-type')).toBe('image/jpeg');

  expect((await mara('delMember')).code).toBe('400');
  await jonas('delMember');
  expect((await jonas('getMemberInfo')).code).toBe('401');
  expect((await mara('delMember')).code).toBe('200');
});
