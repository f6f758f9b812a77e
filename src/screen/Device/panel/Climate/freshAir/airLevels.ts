import { pm25Level } from '#/device/climateAir';
import type { AnimationName } from '#/img/motion';
import type { PictureName } from '#/img/picture';
import type { TextKey } from '#/locales/text';
import { GifConfig, type Background } from '../../../page/GifConfig';
import type { TintName } from '../colors';

/** The key of its `background` names the entry whose colours the sheet of further settings takes. */
type AirLevel = { text: TextKey; picture: PictureName; animation: AnimationName; tint: TintName; background: Background };

const airLevels = [
  {
    text: 'excellent',
    picture: 'panel/fresh-air/excellent',
    animation: 'air-excellent',
    tint: 'green',
    background: { ...GifConfig.freshair_new, key: 'wind' },
  },
  {
    text: 'good',
    picture: 'panel/fresh-air/good',
    animation: 'air-good',
    tint: 'blue',
    background: { ...GifConfig.kavra_aircon, key: 'cold' },
  },
  {
    text: 'medium_pollution',
    picture: 'panel/fresh-air/mild',
    animation: 'air-medium',
    tint: 'orange',
    background: { ...GifConfig.heater, key: 'hot' },
  },
  { text: 'heavy_pollution', picture: 'panel/fresh-air/severe', animation: 'air-heavy', tint: 'violet', background: GifConfig.kavra_fan },
] as const satisfies AirLevel[];

/** How a page looks at a value of PM2.5. */
export const airLevelOf = (pm25: string | undefined): AirLevel => airLevels[pm25Level(pm25)];
