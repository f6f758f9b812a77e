import { expect, test } from 'vitest';
import type { MainPageUnit } from '#/service/main';
import { offeredActions } from './batchRules';

const device: MainPageUnit = { type: 1, uuid: '1', unit: { uuid: '1', name: 'Lamp' } };
const scene = (canEdit?: boolean): MainPageUnit => ({ type: 2, uuid: '1', unit: { uuid: '1', name: 'Read', canEdit } });

test.each([
  [{ dataType: 'home' }, [], ''],
  [{}, [device], ''],
  [{ dataType: 'home' }, [device, scene(true)], 'unfavour top'],
  [{ dataType: 'device' }, [device], 'favour top hide voice'],
  [{ dataType: 'category' }, [device, device], 'favour top hide'],
  [{ dataType: 'scene', canSceneEdit: false }, [scene(true)], 'favour top copy edit hide voice delete'],
  [{ dataType: 'scene', canSceneEdit: true }, [scene(true), scene(false)], 'favour top hide'],
  [{ dataType: 'scene_list', noToTop: true, canSceneEdit: true }, [scene(true), scene()], 'favour hide delete'],
  [{ dataType: 'scene_list', noToTop: true }, [scene()], 'favour hide voice'],
] as const)('%o with %j offers "%s"', (list, ticked, actions) => {
  expect(offeredActions(list, ticked).join(' ')).toBe(actions);
});
