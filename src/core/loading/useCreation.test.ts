import { expect, test } from 'vitest';
import { liveHome, livePhone, soon } from '../channel/testing';
import { mount } from '../testing/mount';

const [create, look] = ['/home/addOrUpdateLayer', '/home/getLayerManageList'];

/** A form that creates floors, and how often the service was asked for their list. */
async function floorForm({ isListRefused = false } = {}) {
  const home = await liveHome();
  if (isListRefused) await home.fault({ path: look, kind: 'refuse', times: 9 });
  const { homeId } = home.family;
  const phone = await livePhone(home);
  const { useCreation } = await import('./useCreation');
  const { ServiceApi } = phone;
  const form = mount(
    () =>
      useCreation('rooms', async (options) => {
        const { lst = [] } = await ServiceApi.getLayerManageList({ homeId }, options);
        return lst.map(({ structId, structName }) => ({ id: structId, name: structName }));
      }),
    undefined,
  );
  const lists = async () => (await home.log()).filter(({ path }) => path === '/home/getLayerManageList').length;
  await soon(lists).toBe(1);
  const save = async (name: string, iconIndex = '') =>
    form.latest()!({ name, iconIndex }, (options) =>
      ServiceApi.addOrUpdateLayer({ structName: name, homeId, structId: '', structPropertyId: '', iconIndex, bgIndex: '' }, options),
    );
  const floors = () => home.family.floors.map(({ structName }) => structName);
  return { home, phone, save, floors, before: floors(), unmount: form.unmount };
}

test('what was created without an answer counts as saved, and what was not may be sent again', async () => {
  const { home, phone, save, floors, before, unmount } = await floorForm();
  await home.fault({ path: create, kind: 'lose' });
  expect(await save('Attic')).toBe(true);
  await home.fault({ path: create, kind: 'drop' });
  expect([await save('Cellar'), phone.screen.toasts.length]).toEqual([false, 1]);
  expect(await save('Cellar')).toBe(true);
  // An older floor of that name is none that was lost.
  await home.fault({ path: create, kind: 'drop' });
  expect(await save('Attic')).toBe(false);
  expect(floors()).toEqual([...before, 'Attic', 'Cellar']);
  unmount();
});

test('if the app could not look, it says so, and the next try looks first: what was changed since is sent only if the user insists', async () => {
  const { home, phone, save, floors, before, unmount } = await floorForm();
  for (const [first, second] of [
    // The service stores no spaces around a name.
    ['Attic ', 'Attic '],
    ['Cellar', 'Basement'],
  ] as const) {
    await home.fault({ path: create, kind: 'lose' });
    await home.fault({ path: look, kind: 'drop', times: 2 });
    expect(await save(first)).toBe(false);
    expect(phone.screen.toasts.at(-1)).toMatchObject({ text: 'answer_lost' });
    await home.fault();
    const isSame = first === second;
    expect(await save(second)).toBe(isSame);
    if (isSame) continue;
    expect(phone.screen.toasts.at(-1)).toMatchObject({ text: 'earlier_try_worked' });
    expect(await save(second)).toBe(true);
  }
  expect(floors()).toEqual([...before, 'Attic', 'Cellar', 'Basement']);
  unmount();
});

test('whoever may not see the list can still create', async () => {
  const { save, floors, before, unmount } = await floorForm({ isListRefused: true });
  expect(await save('Attic')).toBe(true);
  expect(floors()).toEqual([...before, 'Attic']);
  unmount();
});
