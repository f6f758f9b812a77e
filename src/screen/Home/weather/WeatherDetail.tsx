import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { NarrowText } from '#/common/display/NarrowText';
import { Press } from '#/common/button/Press';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { goBack } from '#/navigation/goTo';
import { WhiteStatusBar } from '#/navigation/WhiteStatusBar';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { DayCard, ForecastCard, rangeOf, SkyPicture } from './Forecast';
import { placeOf } from './place';
import { skyOf } from './skies';

const readings = [
  ['air_quality', 'quality'],
  ['combined_wind_direction', 'wind'],
  ['uv_intensity', 'uv'],
  ['air_humidity', 'humidity'],
] as const;

/** White words on a picture of the sky, the same in both themes. */
export default function WeatherDetail() {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const { top, bottom, left, right } = useSafeAreaInsets();
  const { data, loading, refresh, reloadSilently } = useLoad((options) => ServiceApi.getWeatherDetail({}, options));
  // Who opens the app again in the morning would take last night's weather for today's.
  useOnEvents(['refresh_weather', 'pushes_missed'], reloadSilently);
  const weather = data ?? {};
  const backdrop = skyOf(weather.weatherIcon)?.backdrop;

  return (
    <View style={[styles.page, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
      <WhiteStatusBar />
      {backdrop ? <CommonImage name={backdrop} fills /> : null}
      <View style={styles.veil} />
      <View style={styles.bar}>
        <Press aria-label={t('back')} hitSlop={15} onPress={goBack}>
          <AppIcon name="common_back" size={size(40)} color={theme.weatherText} />
        </Press>
        <Text role="heading" numberOfLines={1} style={styles.place}>
          {placeOf(weather, t('district'))}
        </Text>
      </View>
      <PullToRefresh loading={loading && !data} onRefresh={refresh}>
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + size(40) }]}>
          <View style={styles.sky}>
            <SkyPicture icon={weather.weatherIcon} />
            <Text style={styles.words}>{weather.weather}</Text>
          </View>
          <View style={styles.now}>
            <Text allowFontScaling={false} style={styles.temp}>
              {weather.temp}
            </Text>
            <Text allowFontScaling={false} style={styles.unit}>
              ℃
            </Text>
          </View>
          <Text style={styles.range}>{rangeOf(weather)}</Text>
          <View style={styles.readings}>
            {readings.map(([title, field]) => (
              <View key={field} style={styles.reading}>
                <NarrowText width={170} style={styles.title}>
                  {t(title)}
                </NarrowText>
                <Text style={styles.value}>{weather[field]}</Text>
              </View>
            ))}
          </View>
          <DayCard {...weather} />
          <ForecastCard {...weather} />
        </ScrollView>
      </PullToRefresh>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, backgroundColor: theme.weatherPage },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: theme.weatherVeil },
  bar: { flexDirection: 'row', alignItems: 'center', gap: size(16), height: size(40), margin: size(24) },
  place: { flex: 1, fontSize: size(32), fontWeight: '500', color: theme.weatherText },
  content: { alignItems: 'center', paddingTop: size(60) },
  sky: { flexDirection: 'row', alignItems: 'center', gap: size(12), height: size(60) },
  words: { fontSize: size(32), color: theme.weatherText },
  // The unit hangs out to the right, so that the number stands in the middle.
  now: { flexDirection: 'row', height: size(170), paddingLeft: size(50) },
  temp: { fontSize: size(140), lineHeight: size(170), fontWeight: '300', fontVariant: ['tabular-nums'], color: theme.weatherText },
  unit: { minWidth: size(50), marginTop: size(26), fontSize: size(40), color: theme.weatherText },
  range: { fontSize: size(26), color: theme.weatherText },
  readings: { flexDirection: 'row', width: size(694), minHeight: size(80), marginTop: size(90), marginBottom: size(50) },
  reading: { flex: 1, gap: size(12) },
  title: { fontSize: size(24), textAlign: 'center', color: theme.weatherText },
  value: { fontSize: size(28), fontWeight: '500', textAlign: 'center', color: theme.weatherText },
}));
