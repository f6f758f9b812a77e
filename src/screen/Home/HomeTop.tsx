import { View } from 'react-native';
import type { MainPageInfo } from '#/service/main';
import { useLook } from '#/theme/theme';
import { HomeHeader } from './HomeHeader';

type Props = { page: MainPageInfo | undefined; /** In points. */ margin: number; lying: boolean };

// To be mounted here, each with a height that doesn't depend on its data, and without a margin at its sides:
// - <WeatherStrip weather={page?.weather} />: under the header, 10 below it; lying, as the header's child, 30 after the name.
// - <WelcomeBanner banner={page.banners[0]} weather={page.weather} /> while `useHomeDisplay().homeAiBanner`, else the gap of 20.
// - <RunningStrip inset={margin} /> while `homeState`: it scrolls from edge to edge; lying, beside the banner (694 wide).
// `load.ts` keeps `page.weather` and `page.banners` current.

/** What stands above the cards. */
export function HomeTop({ page, margin }: Props) {
  const { size } = useLook();
  return (
    <>
      <HomeHeader page={page} margin={margin} />
      <View style={{ height: size(20) }} />
    </>
  );
}
