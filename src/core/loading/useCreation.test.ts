import { expect, test } from 'vitest';
import { newId } from '../../../simulator/world';
import { liveHome, livePhone, soon } from '../channel/testing';
import { mount } from '../testing/mount';

const create = '/home/addOrUpdateLayer';
const look = '/home/getLayerManageList';

/** A form that creates floors. */
async function floorForm() {
  const home = await liveHome();
  const { homeId, floors } = home.family;
  const phone = await livePhone(home);
  const { useCreation } = await import('./useCreation');
  const { ServiceApi } = phone;
  const form = mount(
    () =>
      useCreation(async (options) => {
        // What is changed while it is being saved would be lost.
        expect(phone.screen.loading).toBe(1);
        const { lst = [] } = await ServiceApi.getLayerManageList({ homeId }, options);
        return lst.map(({ structId, structName }) => ({ id: structId, name: structName }));
      }),
    undefined,
  );
  await soon(() => !!form.latest()).toBe(true);
  /** `meanwhile` happens after the app has looked what there is, and before the request. Gives what the user is told. */
  async function save(name: string, iconIndex = '', meanwhile?: () => unknown) {
    const { toasts } = phone.screen;
    const told = toasts.length;
    const isSaved = await form.latest()!({ name, iconIndex }, async (options) => {
      expect(phone.screen.loading).toBe(1);
      await meanwhile?.();
      return ServiceApi.addOrUpdateLayer({ structName: name, homeId, structId: '', structPropertyId: '', iconIndex, bgIndex: '' }, options);
    });
    return isSaved ? 'saved' : toasts.slice(told).map(({ text }) => text);
  }
  const before = floors.length;
  return {
    home,
    save,
    /** Another phone adds a floor, and no push tells of it. */
    addElsewhere: (structName: string) => floors.push({ structId: newId(home.world), structName, rooms: [] }),
    added: () => floors.slice(before).map(({ structName }) => structName),
    unmount: form.unmount,
  };
}

test('what was created without an answer counts as saved, and what was not may be sent again', async () => {
  const { home, save, addElsewhere, added, unmount } = await floorForm();
  // What has come while the form was open isn't the one that was lost.
  addElsewhere('Cellar');
  await home.fault({ path: create, kind: 'drop' });
  expect(await save('Cellar')).toEqual(['http_error']);
  await home.fault({ path: create, kind: 'lose' });
  expect(await save('Attic')).toBe('saved');
  for (const name of ['Attic', 'Loft']) {
    await home.fault({ path: create, kind: 'drop' });
    expect(await save(name)).toEqual(['http_error']);
  }
  expect(await save('Loft')).toBe('saved');
  expect(added()).toEqual(['Cellar', 'Attic', 'Loft']);
  unmount();
});

test('while it is not clear what became of a request, nothing is told as saved, and one more is made only if the user insists', async () => {
  const { home, save, addElsewhere, added, unmount } = await floorForm();
  const lose = async () => home.fault({ path: create, kind: 'lose' });
  const drop = async () => home.fault({ path: create, kind: 'drop' });
  const blind = async () => home.fault({ path: look, kind: 'drop' });

  // The app can't look. The service stores no spaces around a name.
  expect(await save('Attic ', '', () => Promise.all([lose(), blind()]))).toEqual(['answer_lost']);
  expect(await save('Attic ')).toBe('saved');
  expect(await save('Cellar', '', () => Promise.all([lose(), blind()]))).toEqual(['answer_lost']);
  await blind();
  expect(await save('Basement')).toEqual(['http_error']);
  expect(await save('Basement')).toEqual(['earlier_try_worked']);
  expect(await save('Basement')).toBe('saved');
  expect(added()).toEqual(['Attic', 'Cellar', 'Basement']);

  // The first request arrives late, after the second one, which said something else, has been lost.
  expect(await save('Loft', 'old', drop)).toEqual(['http_error']);
  expect(await save('Loft', 'new', () => drop().then(() => addElsewhere('Loft')))).toEqual(['answer_lost']);
  expect(await save('Loft', 'new')).toEqual(['earlier_try_worked']);
  expect(await save('Loft', 'new')).toBe('saved');

  // Another phone adds a floor of that name at the same moment.
  expect(await save('Annex', '', () => lose().then(() => addElsewhere('Annex')))).toEqual(['answer_lost']);
  expect(await save('Annex')).toEqual(['earlier_try_worked']);
  expect(added().slice(3)).toEqual(['Loft', 'Loft', 'Annex', 'Annex']);
  unmount();
});

test('whoever may not see the list can still create', async () => {
  const { home, save, added, unmount } = await floorForm();
  await home.fault({ path: look, kind: 'refuse', times: 9 });
  expect(await save('Attic')).toBe('saved');
  expect(added()).toEqual(['Attic']);
  unmount();
});
