import { setTimeout as delay } from 'node:timers/promises';
import { expect, test, vi } from 'vitest';
import type { Topic } from '#/service/row';
import { liveHome, livePhone, soon } from '../channel/testing';
import { mount } from '../testing/mount';

test('a list loads again when what it shows was changed, here or on another phone, and once for several changes in a row', async () => {
  const home = await liveHome();
  const { homeId, floors } = home.family;
  const { structId } = floors[0]!;
  const other = await livePhone(home);
  const phone = await livePhone(home);
  const { useLoad } = await import('./useLoad');

  let asked = 0;
  let holding: Promise<void> | undefined;
  async function load(options: { silent: boolean }) {
    asked += 1;
    const { lst = [] } = await phone.ServiceApi.getLayerManageList({ homeId }, options);
    await holding;
    return lst[0]?.structName;
  }
  const useFloor = (shows: Topic) => useLoad(load, [], { shows }).data;
  const list = mount<Topic, string | undefined>(useFloor, 'rooms');
  const unconcerned = mount<Topic, string | undefined>(useFloor, 'member');
  const name = floors[0]!.structName;
  await soon(() => [list.latest(), unconcerned.latest()]).toEqual([name, name]);

  await other.ServiceApi.modifyStructName({ structId, name: 'Elsewhere' });
  await soon(list.latest).toBe('Elsewhere');

  // From here on no push helps.
  await home.channel({ cloud: false });
  await home.fault({ path: '/room/modifyStructName', kind: 'refuse', times: 1 });
  const before = asked;
  await expect(phone.ServiceApi.modifyStructName({ structId, name: 'Refused' })).rejects.toBeDefined();
  expect(asked).toBe(before);

  let release = () => {};
  holding = new Promise((resolve) => (release = resolve));
  for (const next of ['One', 'Two', 'Three', 'Four']) await phone.ServiceApi.modifyStructName({ structId, name: next });
  release();
  await soon(list.latest).toBe('Four');
  expect([asked - before, unconcerned.latest()]).toEqual([2, name]);
  list.unmount();
  unconcerned.unmount();
});

test('a change that is told between an answer and its drawing is not lost', async () => {
  const { useLoad } = await import('./useLoad');
  const { invalidate } = await import('../events/changes');
  let name = 'Before';
  let answer: (() => void) | undefined;
  const ask = async () => {
    const asked = name;
    await new Promise<void>((resolve) => (answer = resolve));
    return asked;
  };
  const shown = mount(() => useLoad(ask, [], { shows: 'rooms' }).data, undefined);
  await soon(() => !!answer).toBe(true);
  // It listens once React has run its effects.
  await new Promise((done) => setTimeout(done, 50));
  answer?.();
  // React draws in a later task, so all of this comes before.
  for (let step = 0; step < 20; step++) await Promise.resolve();
  name = 'After';
  invalidate('rooms');
  await soon(() => {
    answer?.();
    return shown.latest();
  }).toBe('After');
  shown.unmount();
});

test('a part that has no place for a retry is asked for until it comes, and tells one failure', async () => {
  const home = await liveHome();
  const { homeId } = home.family;
  const phone = await livePhone(home);
  const { useLoad } = await import('./useLoad');
  await home.fault({ path: '/auth/getInviteMemberForm', kind: 'refuse', times: 2 });
  const useName = () => useLoad((options) => phone.ServiceApi.getInviteMemberForm({ homeId }, options), [homeId], { retries: true });
  const name = mount(() => useName().data?.homeName, undefined);
  await soon(name.latest).toBe(home.family.homeName);
  expect(phone.screen.toasts).toHaveLength(1);
  name.unmount();
});

const failures = {
  'got no answer is repeated silently until one comes': { reason: { code: '404', fault: 'timeout' }, shown: 'After', asked: 2 },
  'is put off by a service with too much to do is repeated, too': {
    reason: { code: '404', fault: 'unavailable', rejected: true },
    shown: 'After',
    asked: 2,
  },
  'was refused is not repeated': { reason: { code: '500' }, shown: 'Before', asked: 1 },
};

test.each(Object.entries(failures))('a reload after a change that %s', async (_, { reason, shown, asked }) => {
  const { useLoad } = await import('./useLoad');
  const { invalidate } = await import('../events/changes');
  let name = 'Before';
  let isFailing = false;
  const requests: boolean[] = [];
  async function load({ silent }: { silent: boolean }) {
    requests.push(silent);
    if (isFailing) throw reason;
    return name;
  }
  const list = mount(() => useLoad(load, [], { shows: 'rooms' }), undefined);
  await soon(() => list.latest()?.data).toBe('Before');
  await delay(50);
  requests.length = 0;

  name = 'After';
  isFailing = true;
  invalidate('rooms');
  await soon(() => list.latest()?.failed).toBe(true);
  expect(list.latest()?.data).toBe('Before');
  isFailing = false;
  await delay(1500);
  expect([list.latest()?.data, requests]).toEqual([shown, Array(asked).fill(true)]);

  // Nobody asks for a screen that has closed.
  isFailing = true;
  invalidate('rooms');
  await soon(() => requests.length).toBe(asked + 1);
  await delay(50);
  list.unmount();
  await delay(1500);
  expect(requests).toHaveLength(asked + 1);
});

test('a page and a list that were loading when a new password brought a new token are asked for again, and follow the home from then on', async () => {
  const home = await liveHome();
  const { homeId, floors } = home.family;
  const phone = await livePhone(home);
  const { useLoad } = await import('./useLoad');
  const { usePages } = await import('./usePages');
  const path = '/home/getLayerManageList';
  const load = async () => (await phone.ServiceApi.getLayerManageList({ homeId })).lst ?? [];
  const asked = home.asked(path);
  await home.fault({ path, kind: 'delay', ms: 500, times: 2 });
  const page = mount(() => useLoad(load, [], { shows: 'rooms' }).data, undefined);
  const list = mount(() => usePages(load, [], { shows: 'rooms' }).items, undefined);
  const names = () => [page, list].map((shown) => shown.latest()?.[0]?.structName);
  await soon(() => home.asked(path)).toBe(asked + 2);
  await phone.signIn();
  await soon(names).toEqual([floors[0]!.structName, floors[0]!.structName]);
  await phone.ServiceApi.modifyStructName({ structId: floors[0]!.structId, name: 'Elsewhere' });
  await soon(names).toEqual(['Elsewhere', 'Elsewhere']);
  [page, list].forEach(({ unmount }) => unmount());
});

test('nobody asks for the list of a closed screen, whatever ends there later', async () => {
  const { usePages } = await import('./usePages');
  let asked = 0;
  const load = async () => [(asked += 1)];
  const list = mount(() => usePages(load), undefined);
  await soon(() => list.latest()?.items).toEqual([1]);
  const { renew, reloadSilently } = list.latest()!;
  list.unmount();
  await delay(50);
  await renew();
  reloadSilently();
  await delay(50);
  expect(asked).toBe(1);
});

test('the loading overlay of a reload goes with its screen', async () => {
  const { useLoad } = await import('./useLoad');
  let asked = 0;
  const page = mount(() => useLoad(async () => (asked++ ? new Promise<void>(() => {}) : undefined)), undefined);
  await soon(() => page.latest()?.loading).toBe(false);
  await delay(50);
  const hide = vi.fn<() => void>();
  void page.latest()!.refresh().then(hide);
  await soon(() => asked).toBe(2);
  await delay(50);
  expect(hide).not.toHaveBeenCalled();
  page.unmount();
  await soon(() => hide.mock.calls.length).toBe(1);
});

test('a late answer to an earlier question takes nothing from the newest one', async () => {
  const { useLoad } = await import('./useLoad');
  const { usePages } = await import('./usePages');
  const answers = new Map<string, () => void>();
  const ask = async (question: string) => new Promise<string>((give) => answers.set(question, () => give(question)));
  const page = mount<string, string | undefined>((text) => useLoad(async () => ask(`page ${text}`), [text]).data, 'one');
  const list = mount<string, readonly string[]>((text) => usePages(async () => [await ask(`list ${text}`)], [text]).items, 'one');
  await soon(() => answers.size).toBe(2);
  [page, list].forEach(({ render }) => render('two'));
  await soon(() => answers.size).toBe(4);
  for (const question of ['page two', 'list two', 'page one', 'list one']) {
    answers.get(question)?.();
    await delay(50);
  }
  expect([page.latest(), list.latest()]).toEqual(['page two', ['list two']]);
  [page, list].forEach(({ unmount }) => unmount());
});

test.each([
  ['a page and a list that the service refuses after a change of rights are no longer shown', {}, undefined],
  ['a form that keeps what the user enters stays open then', { once: true }, 'Before'],
] as const)('%s', async (_, options, shown) => {
  const { useLoad } = await import('./useLoad');
  const { usePages } = await import('./usePages');
  const { invalidate } = await import('../events/changes');
  const load = vi.fn<() => Promise<string>>(async () => 'Before');
  const page = mount(() => useLoad(load, [], options).data, undefined);
  const list = mount(() => usePages(async () => [await load()]).items, undefined);
  await soon(() => [page.latest(), list.latest()]).toEqual(['Before', ['Before']]);
  await delay(50);
  load.mockRejectedValue({ code: '500' });
  invalidate('rights');
  await delay(50);
  expect([page.latest(), list.latest()]).toEqual([shown, []]);
  [page, list].forEach(({ unmount }) => unmount());
});

test('whoever reloads a screen that has closed meanwhile waits for nothing', async () => {
  const { useLoad } = await import('./useLoad');
  const list = mount(() => useLoad(async () => 'Loaded'), undefined);
  await soon(() => list.latest()?.data).toBe('Loaded');
  const { refresh } = list.latest()!;
  list.unmount();
  await delay(50);
  expect(await Promise.race([refresh().then(() => 'done'), delay(500, 'waits')])).toBe('done');
});
