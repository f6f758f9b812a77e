import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { categoryBgImgs, getCategoryBgImg, getRoomBgImg } from './backgrounds';
import deviceColors from './deviceColors.json';
import { getDeviceImg } from './devices';
import { glyphOf, hasIcon, type GlyphName } from './glyph';
import glyphs from './glyphs.json';
import pictures from './pictures.json';
import { getSceneColor, getSceneIcon } from './scenes';

const here = (...path: string[]) => join(import.meta.dirname, ...path);

/** The rows of a made table, read as text: only the bundler can `require` a picture. */
const rowsOf = (table: string) =>
  [...readFileSync(here(table), 'utf8').matchAll(/^ +['"]?(.+?)['"]?: .*require\('(.+)'\)/gm)].map(([, name = '', file = '']) => ({
    name,
    file,
  }));

test('every name of a picture or an animation leads to a file', () => {
  const stills = rowsOf('files.ts');
  const animations = rowsOf('motion/index.ts');
  const known = new Set([
    ...stills.filter(({ file }) => existsSync(here(file))).map(({ name }) => name),
    ...animations.filter(({ file }) => existsSync(here('motion', file))).map(({ name }) => `motion/${name}`),
  ]);
  const wanted = pictures.map(({ name, drawing }) => (drawing.startsWith('motion/') ? drawing : name));
  expect(wanted.filter((name) => !known.has(name))).toEqual([]);

  const drawn = new Set(readdirSync(here('art')));
  const drawings = pictures.flatMap(({ drawing, light = drawing }) => (drawing.startsWith('motion/') ? [] : [drawing, light]));
  expect(drawings.filter((drawing) => !drawn.has(`${drawing}.svg`))).toEqual([]);
});

test('no drawing has a plainly coloured shape with `opacity`, for which Android makes a layer in every frame', () => {
  const layered = /<(?:path|rect|circle|ellipse)(?![^>]*"url)[^>]* opacity="/;
  const drawings = readdirSync(here('art'));
  expect(drawings.filter((file) => layered.test(readFileSync(here('art', file), 'utf8')))).toEqual([]);
});

test('every glyph has a code in the private-use area, which only names of one drawing share', () => {
  const drawings = new Map<number, string>();
  const wrong: string[] = [];
  for (const [name, drawing] of Object.values(glyphs).flatMap((font) => Object.entries(font))) {
    const code = glyphOf(name as GlyphName).charCodeAt(0);
    if (!(code >= 0xe000 && code <= 0xf8ff) || (drawings.get(code) ?? drawing) !== drawing) wrong.push(name);
    drawings.set(code, drawing);
  }
  expect(wrong).toEqual([]);
  expect((['list_block_light', 'common_back', 'button_pause', 'music_btn_pause'] as const).map(glyphOf).join('')).toBe(
    '\ue044\ue1e1\ue6c9\ue6c9',
  );
});

test.each([
  ['mine_Invite', true],
  ['mine_invite', false],
  ['list_block_refrigerator', false],
  ['constructor', false],
  [undefined, false],
])('%s is a glyph: %s', (name, known) => {
  expect(hasIcon(name)).toBe(known);
});

// The type checker sees to the names in all other tables.
test('the colours of devices belong to glyphs', () => {
  expect(Object.keys(deviceColors).filter((name) => !hasIcon(name))).toEqual(['list_block_sensor_multiple']);
});

test.each([
  [getRoomBgImg, 'wc', 'bgimg/room/wc'],
  [getRoomBgImg, 'kitchen', 'bgimg/room/din'],
  [getRoomBgImg, 'constructor', 'bgimg/room/din'],
  [getCategoryBgImg, 'screen', categoryBgImgs.screen],
  [getCategoryBgImg, 'curtains', 'bgimg/category/light'],
  [getDeviceImg, 'list_block_win', 'newDevice/window'],
  [getDeviceImg, undefined, 'newDevice/unknowndevice'],
  [getSceneIcon, 'scene_weather', 'scene/leisuretime'],
  [getSceneColor, 'romantic', '#FF3939'],
  [getSceneColor, '', '#33A2F6'],
])('a key that comes with data always finds something (%#)', (find, key, found) => {
  expect(find(key)).toBe(found);
});
