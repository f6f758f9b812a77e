import { View } from 'react-native';
import { useHomeDisplay } from '#/core/home/homeDisplay';
import type { MainPageInfo } from '#/service/main';
import { makeStyles } from '#/theme/theme';
import { HomeHeader } from './HomeHeader';
import { isHomeless } from './shared/NoHome';
import { RunningStrip } from './running/RunningStrip';
import { WeatherStrip } from './weather/WeatherStrip';
import { WelcomeBanner } from './weather/WelcomeBanner';

type Props = { page: MainPageInfo | undefined; /** In points. */ margin: number; landscape: boolean };

/**
 * What stands above the cards. In `landscape` the weather stands beside the home's name, and the running
 * devices beside the greeting.
 */
export function HomeTop({ page, margin, landscape }: Props) {
  const styles = useStyles();
  const { homeAiBanner, homeState } = useHomeDisplay();
  const banner = homeAiBanner ? page?.banners?.[0] : undefined;
  const weather = isHomeless(page) ? null : (
    <View style={landscape ? styles.weatherBeside : styles.weatherBelow}>
      <WeatherStrip weather={page?.weather} greeted={!!banner} />
    </View>
  );
  return (
    <>
      <HomeHeader page={page} margin={margin}>
        {landscape ? weather : null}
      </HomeHeader>
      <View style={{ paddingHorizontal: margin }}>
        {landscape ? null : weather}
        <View style={[landscape && styles.beside, !banner && styles.gap]}>
          {banner ? (
            <View style={landscape && [styles.greeting, { marginRight: margin }]}>
              <WelcomeBanner banner={banner} weather={page?.weather} />
            </View>
          ) : null}
          <View style={landscape && styles.running}>{homeState ? <RunningStrip inset={margin} /> : null}</View>
        </View>
      </View>
    </>
  );
}

const useStyles = makeStyles((_, size) => ({
  weatherBelow: { marginTop: size(10) },
  weatherBeside: { marginLeft: size(30) },
  beside: { flexDirection: 'row', alignItems: 'center' },
  gap: { marginTop: size(20) },
  greeting: { width: size(668) },
  running: { flex: 1 },
}));
