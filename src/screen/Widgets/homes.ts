import type { MainPageInfo } from '#/service/main';
import { textOf, type WidgetConfig } from './config';

export type WidgetHome = { homeId: string; homeName: string };

/** The homes that the user may choose. */
export const homesOf = ({ homeList = [] }: MainPageInfo): WidgetHome[] =>
  homeList.map(({ label, value }) => ({ homeId: textOf(value), homeName: textOf(label) })).filter(({ homeId }) => homeId);

/** An editor opens in the stored record's home, else in the app's. */
export function startHome(config: WidgetConfig, page: MainPageInfo): WidgetHome | undefined {
  const homeId = textOf(config.homeId) || textOf(page.homeId);
  if (!homeId) return undefined;
  const listed = homesOf(page).find((home) => home.homeId === homeId);
  return listed ?? { homeId, homeName: textOf(homeId === page.homeId ? page.homeName : config.homeName) };
}
