import type { Page } from '@playwright/test';
import decodeQR from 'qr/decode.js';
import { callerOf, tokenOf } from '../../simulator/caller';
import { sharesOf } from '../../simulator/cloud/guests';
import { shareRooms } from '../../simulator/homes/shares';
import { leaveHome, membershipOf, roomsOf } from '../../simulator/world';
import { button, expectToast, field } from '../support/account';
import { expect, signIn, test } from '../support/fixture';
import { addRoomElsewhere, otherPhone } from '../support/otherPhone';
import { requests } from '../support/tiles';
import { answer, jonas, MAPLE, secondPhone, swipeAction, typeName, VILLA } from './support';

const INVITATIONS = '/auth/getNeedReceiveFamily';

const qrPicture = (page: Page) => page.getByRole('img', { name: 'Family QR code' });

async function readQrCode(page: Page) {
  const { width, height, data } = await qrPicture(page).evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    const width = image.naturalWidth;
    const height = image.naturalHeight;
    const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
    canvas.drawImage(image, 0, 0);
    return { width, height, data: canvas.getImageData(0, 0, width, height).data.join() };
  });
  return decodeQR({ width, height, data: Uint8Array.from(data.split(','), Number) });
}

test('an invitation by phone is accepted on a second phone, and the home is handed over @quirks', async ({ page, home, browser }) => {
  const villa = home.world.homes[1]!;
  await signIn(page, undefined, `HomeManageScreen?homeId=${VILLA}`);
  await button(page, 'Invite members').click();
  await page.getByRole('tab', { name: 'WeChat friends' }).click();
  await button(page, 'Share').click();
  await answer(page, 'Share to Moments');
  const shared = { type: 'news', title: 'Lakeside Villa', webpageUrl: expect.stringMatching(/inviteId=.*&timestamp=\d+$/) };
  await expect
    .poll(async () => (await home.bridgeCalls()).find(({ operation }) => operation === 'shareToTimeline')?.args)
    .toMatchObject({ page: shared });

  await page.getByRole('tab', { name: 'Phone/Email' }).click();
  await page.getByRole('textbox').fill(jonas.phone);
  await button(page, 'Invite').click();
  await answer(page, 'OK');

  // The Home tab under the list asks too, and there is still one question.
  const other = await secondPhone(browser, home.url, 'HomeListScreen');
  await expect.poll(async () => (await requests(home, '/auth/getNeedReceiveFamily')).length).toBeGreaterThanOrEqual(4);
  await answer(other, 'Accept');
  await expect(button(other, /^Lakeside Villa/)).toBeVisible();
  await expect(other.getByRole('alertdialog')).toBeHidden();
  expect(membershipOf(villa, jonas.memberId)?.authLevel).toBe(1);
  await other.context().close();

  await button(page, 'Back').click();
  await button(page, /^Members/).click();
  await swipeAction(page, 'Jonas', 'Cancel Admin');
  await expect(button(page, 'Jonas')).toBeVisible();
  await button(page, 'Jonas').click();
  await home.fault({ path: '/home/setFamilyMemberAuthLevel', kind: 'refuse' });
  await page.getByRole('switch').click();
  await expect.poll(() => requests(home, '/home/setFamilyMemberAuthLevel')).toMatchObject([{ outcome: 'ok' }, { outcome: 'refused' }]);
  await expect(page.getByRole('switch')).not.toBeChecked();
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await button(page, 'transfer home ownership').click();
  await button(page, 'Jonas').click();
  await expect(page.getByRole('alertdialog', { name: 'Jonas' })).toContainText('Transfer the home to this member?');
  await answer(page, 'OK');
  await expect(button(page, 'Leave this home')).toBeVisible();
  expect(villa.ownerId).toBe(jonas.memberId);
});

test('who waits for a home sees shares, invitations and the home come by themselves, but none of them over a form', async ({
  page,
  home,
  clocks,
}) => {
  const [family, villa] = home.world.homes;
  leaveHome(home.world, family!, jonas.memberId);
  await signIn(page, jonas);
  await expect(button(page, 'Create Home')).toBeVisible();
  shareRooms(home.world, villa!, jonas.memberId, [roomsOf(villa!)[0]!.structId]).accepted = false;
  await clocks.advance(10_000);
  await expect(page.getByText('Somebody has shared a home with you')).toContainText('Lakeside Villa');

  // The answer comes while the user is about to create a home.
  const mara = await otherPhone(home);
  await mara('inviteFamilyMemberByTel', { homeId: MAPLE, tel: jonas.phone, authAdmin: false });
  await home.fault({ path: INVITATIONS, kind: 'delay', ms: 5000, times: 1 });
  const isAsked = page.waitForRequest(`**${INVITATIONS}*`);
  const isAnswered = page.waitForResponse(`**${INVITATIONS}*`);
  await clocks.advance(10_000);
  await isAsked;
  await button(page, 'Create Home').click();
  await expect(button(page, /^Home name/)).toBeVisible();
  home.simulation.advanceClock(5000);
  await (await isAnswered).finished();
  await typeName(page, /^Home name/, 'Cabin');
  await button(page, 'Back').click();
  await answer(page, 'Exit');
  const question = page.getByRole('alertdialog', { name: 'Accept Invite' });
  await expect(question).toContainText('Maple House');
  await page.keyboard.press('Escape');
  await expect(question).toBeHidden();

  const elsewhere = callerOf(home.url, { token: await tokenOf(home.url, jonas) });
  const [shareId = ''] = Object.keys((await elsewhere('getNeedReceiveFamily')).obj ?? {});
  await Promise.all([page.waitForResponse(`**${INVITATIONS}*`), clocks.advance(10_000)]);
  await elsewhere('receiptFamilyMemberInvite', { shareId });
  await clocks.advance(10_000);
  await expect(button(page, 'Maple House')).toBeVisible();
  await expect(question).toBeHidden();
});

test('with the switch off the QR code makes an ordinary member, also after a failed request', async ({ page, home, browser }) => {
  await signIn(page, undefined, `HomeInviteMemberScreen?homeId=${VILLA}`);
  await expect(page.getByRole('heading', { name: 'Join "Lakeside Villa"' })).toBeVisible();
  await expect(qrPicture(page)).toBeVisible();
  await home.fault({ path: '/auth/getFamilyMemberInviteQRCode', kind: 'refuse' });
  await page.getByRole('switch', { name: 'Admin rights' }).click();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(qrPicture(page)).toBeHidden();
  await home.fault();
  await button(page, 'Refresh').click();
  const code = /^vq:\/\/invite_family_member\/(\w+)$/.exec(await readQrCode(page))![1];

  const other = await secondPhone(browser, home.url, `HomeInviteMemberScreen?id=${code}`);
  await answer(other, 'OK');
  await expectToast(other, 'Joined');
  expect(membershipOf(home.world.homes[1]!, jonas.memberId)?.authLevel).toBe(0);

  await other.goto(`/phone/HomeInviteMemberScreen?homeId=${VILLA}`);
  await expectToast(other, "You don't have permission to invite members");
  await other.context().close();
});

test('a guest sees the one room that was shared, until the day is over', async ({ page, home, browser }) => {
  test.slow();
  const tick = (name: string) => page.getByRole('checkbox', { name, exact: true });
  await signIn(page, undefined, 'AuthListScreen');
  await button(page, 'Add').click();
  await button(page, /^Rooms/).click();
  await expectToast(page, 'Please select a home first！');
  await button(page, 'Home').click();
  await page.getByRole('radio', { name: 'Lakeside Villa' }).click();
  await home.fault({ path: '/auth/getShareInfoForm', kind: 'drop', times: 99 });
  await answer(page, 'OK');
  await button(page, /^Rooms/).click();
  await expect(button(page, 'Retry')).toBeVisible();
  await home.fault();
  await expect(tick('Guest room')).toBeVisible();
  await answer(page, 'Cancel');
  for (const [row, ...choices] of [
    [/^Rooms/, 'Guest room', 'Gym'],
    [/^Categories/, 'Select all'],
  ] as const) {
    await button(page, row).click();
    for (const choice of choices) await tick(choice).click();
    await answer(page, 'Cancel');
  }
  await expect(button(page, /^Rooms/)).toContainText('2 rooms');
  const [basement] = home.world.homes[1]!.floors;
  basement!.rooms = basement!.rooms.filter(({ structName }) => structName !== 'Gym');
  await home.fault({ path: '/auth/getShareInfoForm', kind: 'delay', ms: 60_000, times: 1 });
  const isAskedAgain = page.waitForRequest('**/getShareInfoForm*');
  const isAnswered = addRoomElsewhere(page, home, '/getShareInfoForm');
  await isAskedAgain;
  // Nobody has to wait for that answer.
  await field(page, 'Phone number').fill(jonas.phone);
  home.simulation.advanceClock(60_000);
  await isAnswered;
  await expect(button(page, /^Rooms/)).toContainText('1 room');
  const guest = await secondPhone(browser, home.url);
  await expect(button(guest, 'Notifications (1)')).toBeVisible();
  await button(page, 'Invite').click();

  await button(page, 'Lakeside Villa').click();
  const share = [...sharesOf(home.world)][0]!;
  // This floor was shared as a whole, and has got new rooms since.
  share.floorIds.push(home.world.homes[1]!.floors.at(-1)!.structId);
  await button(page, /^Jonas.*Pending/).click();
  await page.getByRole('switch', { name: 'Admin' }).click();
  await home.fault({ path: '/auth/addOrUpdateShareInfo', kind: 'refuse' });
  await answer(page, 'Save');
  await expect.poll(async () => (await requests(home, '/auth/addOrUpdateShareInfo')).at(-1)?.outcome).toBe('refused');
  await expect(page.getByRole('switch', { name: 'Admin' })).not.toBeChecked();
  await home.fault();
  await answer(page, 'Cancel');
  await button(page.getByRole('alertdialog').filter({ hasText: 'Leave without saving?' }), 'Cancel').click();
  // Another phone shares one category less.
  const other = await otherPhone(home);
  const { obj: form } = await other('getShareInfoForm', { id: share.shareId, homeId: VILLA });
  await other('addOrUpdateShareInfo', {
    body: { ...form, lstCategory: form!.lstCategory!.map((each, index) => ({ ...each, selected: index > 0 })) },
  });
  await answer(page, 'Save');
  await expect(async () => {
    const { obj: saved } = await other('getShareInfoForm', { id: share.shareId, homeId: VILLA });
    expect([saved?.authLevel, saved?.lstCategory?.[0]?.selected, saved?.lstLayer?.at(-1)?.selected]).toEqual([false, false, true]);
  }).toPass();
  await expect(page.getByRole('dialog')).toBeHidden();

  await home.phone({ foreground: false }, 'second');
  await home.phone({ foreground: true }, 'second');
  await button(guest, 'Notifications (2)').click();
  await guest.getByText('System notifications').click();
  await guest.getByText('A home was shared with you').click();
  await button(guest, /^Lakeside Villa.*Pending/).click();
  await answer(guest, 'Accept');
  await expect(button(guest, /^Lakeside Villa.*Accepted/)).toBeVisible();
  await guest.goto('/phone/HomeListSelectScreen');
  await button(guest, 'Enter: Lakeside Villa').click();
  await answer(guest, 'OK');
  await expect.poll(async () => (await home.channel()).cloud.phones).toContain(VILLA);
  await guest.goto('/phone/RoomManagementScreen');
  await expect(button(guest, /^More: /)).toHaveAccessibleName('More: Guest room');
  await expect(button(guest, 'Add Room')).toBeHidden();

  await expect.poll(async () => (await home.channel()).cloud.phones).toContain(VILLA);
  home.simulation.advanceClock(24 * 3600_000);
  await expect(guest.getByText('Maple House')).toBeVisible({ timeout: 15_000 });
  await guest.context().close();
});
