import type { PictureName } from './picture';
import { inFolder, pictureMap } from './pictureMap';

// A key is what the service stores as `bgIndex`; the pickers offer them in this order.

export const roomBgImgs = inFolder('bgimg/room', [
  'balcony',
  'bar',
  'bed',
  'book',
  'car',
  'cinema',
  'coat',
  'cook',
  'din',
  'entry',
  'fit',
  'garden',
  'guest',
  'hall',
  'loft',
  'meet',
  'saunas',
  'stair',
  'store',
  'swim',
  'way',
  'wc',
  'machine',
]);

export const categoryBgImgs = {
  ...inFolder('bgimg/category', ['aircon', 'bgmusic', 'curtainh']),
  screen: 'bgimg/category/curtains',
  ...inFolder('bgimg/category', [
    'curtainv',
    'doorg',
    'doors',
    'energy',
    'envsensor',
    'footheat',
    'freshair',
    'light',
    'lock',
    'monitor',
    'security',
    'tv',
    'win',
    'powerAmplifier',
    'projector',
    'player',
    'switch',
  ]),
} as const;

export const mainBgImgs = inFolder('wallpaper', [
  'summer',
  'autumn',
  'mainbg',
  'pic_aurora',
  'pic_desert',
  'pic_Island',
  'pic_snowmountain',
  'pic_snow',
  'pic_starrysky',
  'blue',
  'green',
  'red',
  'yellow',
]) satisfies Record<string, PictureName>;

export const getRoomBgImg = pictureMap(roomBgImgs, roomBgImgs.din);
export const getCategoryBgImg = pictureMap(categoryBgImgs, categoryBgImgs.light);
