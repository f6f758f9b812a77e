import type { DeviceRecord } from '#/service/records';
import { CategoryEnum } from './categories';
import { kindOf } from './kinds';

/** The whole pages that a device gets by its category. The others go by its page type alone. */
const byCategory = ['music', 'video', 'camera'];

/** What a device's page shows: its panel by name, and whether that fills the page or stands in the first of the tabs. */
export function pageOf({ categoryId, pageType }: Pick<Partial<DeviceRecord>, 'categoryId' | 'pageType'>) {
  const { panel, wholePage, flags } = kindOf(pageType);
  const whole = (name: string | undefined) => ({ whole: true, panel: name });
  if (categoryId === CategoryEnum.music && !flags.includes('notMusic')) return whole(wholePage === 'music' ? panel : undefined);
  if (categoryId === CategoryEnum.movie && !flags.includes('notMovie')) return whole('Video');
  if (wholePage && !byCategory.includes(wholePage)) return whole(panel);
  if (categoryId === CategoryEnum.camera) return whole('CameraDemo');
  const isWallPanel = pageType?.toLowerCase().startsWith('panel_');
  return { whole: false, panel: wholePage ? undefined : (panel ?? (isWallPanel ? 'Panel_Common' : undefined)) };
}

/** What only measures has statistics where the others have timers. */
export const hasStatistics = (categoryId: string | undefined) => categoryId === CategoryEnum.sensor || categoryId === CategoryEnum.energy;
