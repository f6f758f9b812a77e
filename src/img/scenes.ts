import type { GlyphName } from './glyph';
import { inFolder, pictureMap } from './pictureMap';

export const sceneIconsColor = {
  athome: '#33A2F6',
  afternoontea: '#FF1F4D',
  cinema: '#8465FB',
  currency: '#33A2F6',
  group: '#39D1FF',
  cook: '#27DBB7',
  dinner: '#FFA11B',
  goout: '#33A2F6',
  leisuretime: '#FF1F4D',
  night: '#8465FB',
  morning: '#FFDB0F',
  meeting: '#FF702B',
  party: '#FFA11B',
  read: '#39D1FF',
  romantic: '#FF3939',
  circ_rhythm: '#FD9723',
  scene_send_notification: '#65C466',
  func_phone: '#25EA68',
  scene_music2: '#53D8BB',
  scene_weather: '#FD9723',
  scene_location: '#3379F5',
  music: '#FF1F4D',
  scene: '#8465FB',
  remind: '#FFA11B',
  bright: '#FFDB0F',
  sleepdown: '#8465FB',
  intelligentlight: '#FFDB0F',
  entertainment: '#FF1F4D',
  nodisturb: '#FF702B',
  neizheyang: '#FF702B',
  waizheyang: '#FF702B',
  work: '#33A2F6',
  bathing: '#39D1FF',
  game: '#FFDB0F',
  scene_heat: '#7E5FA6',
  scene_cold: '#7E5FA6',
  goout_zy: '#7E5FA6',
  scene_night: '#7E5FA6',
} satisfies Partial<Record<GlyphName, string>>;

const colors = new Map<unknown, string>(Object.entries(sceneIconsColor));

export const getSceneColor = (name: string | null | undefined, fallback = sceneIconsColor.currency) => colors.get(name) ?? fallback;

export const getSceneIcon = pictureMap(
  inFolder('scene', [
    'athome',
    'afternoontea',
    'cinema',
    'currency',
    'group',
    'cook',
    'dinner',
    'goout',
    'leisuretime',
    'night',
    'morning',
    'meeting',
    'party',
    'read',
    'romantic',
  ]),
  'scene/leisuretime',
);
