import { expect, test } from 'vitest';
import { CategoryEnum } from '#/service/kinds';
import { allPageTypes, kindOf } from './kinds';
import { pageOf } from './page';

const { light, music, movie, camera, panel } = CategoryEnum;

test.each([
  ['templight', light, 'tabs', 'TempLightNew'],
  ['flux_capacitor', light, 'tabs', undefined],
  [undefined, undefined, 'tabs', undefined],
  ['sonos', music, 'whole', 'DefaultMusic'],
  ['gramophone', music, 'whole', undefined],
  ['bolian_music', music, 'tabs', 'RemoteBoLian'],
  ['sonos', light, 'tabs', undefined],
  ['some_player', movie, 'whole', 'Video'],
  ['commonprojector', movie, 'tabs', 'Commonprojector'],
  ['tesla', undefined, 'whole', 'Tesla'],
  ['sim_bed', camera, 'whole', 'SimBed'],
  ['some_camera', camera, 'whole', 'CameraDemo'],
  ['panel_2_1', panel, 'tabs', 'Panel_Switch'],
  ['panel_4_1_2', panel, 'tabs', 'Panel_Switch'],
  ['panel_4_1_2_1', panel, 'tabs', 'Panel_Common'],
  ['panel_rotate_2', panel, 'tabs', 'Panel_Common'],
])('%s of category %s shows %s with %s', (pageType, categoryId, shape, name) => {
  expect(pageOf({ pageType, categoryId })).toEqual({ whole: shape === 'whole', panel: name });
});

test('a projector, a screen or a TV shows its own panel, not that of the film players', () => {
  const kinds = allPageTypes.filter((pageType) => kindOf(pageType).category === movie);
  expect(kinds.filter((pageType) => pageOf({ pageType, categoryId: movie }).panel !== kindOf(pageType).panel)).toEqual([]);
});
