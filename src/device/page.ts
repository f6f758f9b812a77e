import { CategoryEnum, NotMoviePageType } from '#/service/kinds';
import type { DeviceRecord } from '#/service/records';
import { kindOf, type PanelName } from './kinds';
import { wallLayout } from './wallPanel/layout';

/** The whole pages that a device gets by its category. The others go by its page type alone. */
const byCategory = ['music', 'video', 'camera'];

/** Wall panels come in more variants than the table knows: `panel_4_1_2` is laid out as `panel_4_1`. */
function wallPanelOf(pageType: string) {
  if (!pageType.startsWith('panel_')) return undefined;
  return kindOf(`panel_${wallLayout(pageType)}`).panel ?? 'Panel_Common';
}

/** What a device's page shows: its panel by name, and whether that fills the page or stands in the first of the tabs. */
export function pageOf({ categoryId, pageType }: Pick<Partial<DeviceRecord>, 'categoryId' | 'pageType'>) {
  const { panel, wholePage, flags } = kindOf(pageType);
  const whole = (name?: PanelName) => ({ whole: true, panel: name });
  if (categoryId === CategoryEnum.music && !flags.includes('notMusic')) return whole(wholePage === 'music' ? panel : undefined);
  if (categoryId === CategoryEnum.movie && !NotMoviePageType.includes(pageType ?? '')) return whole('Video');
  if (wholePage && !byCategory.includes(wholePage)) return whole(panel);
  if (categoryId === CategoryEnum.camera) return whole('CameraDemo');
  return { whole: false, panel: wholePage ? undefined : (panel ?? wallPanelOf(pageType ?? '')) };
}

/** What only measures has statistics where the others have timers. */
export const hasStatistics = (categoryId: string | undefined) => categoryId === CategoryEnum.sensor || categoryId === CategoryEnum.energy;
