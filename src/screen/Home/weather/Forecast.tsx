import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useText } from '#/locales/text';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { useTextScale } from '#/platform/textSize';
import type { WeatherDetailInfo } from '#/service/common';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { skyOf } from './skies';

export const rangeOf = ({ minTemp, maxTemp }: WeatherDetailInfo) => `${minTemp ?? ''}℃/${maxTemp ?? ''}℃`;

export function SkyPicture({ icon }: { icon: WeatherDetailInfo['weatherIcon'] }) {
  const styles = useStyles();
  const still = skyOf(icon)?.still;
  return <View style={styles.picture}>{still ? <CommonImage name={still} fills fit="contain" /> : null}</View>;
}

export function DayCard({ sunRise, sunSet, hourForecast }: WeatherDetailInfo) {
  const styles = useStyles();
  const t = useText();
  return (
    <View role="group" aria-label={t('all_day')} style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.headerText}>{t('all_day')}</Text>
        <View style={styles.sun}>
          <Text style={styles.headerText}>{`${t('sunrise')}：${sunRise ?? ''}`}</Text>
          <Text style={styles.headerText}>{`${t('sunset')}：${sunSet ?? ''}`}</Text>
        </View>
      </View>
      <HorizontalScroll contentContainerStyle={styles.hours}>
        {hourForecast?.map(({ temp, weatherIcon, timeShow }, index) => (
          <View key={index} style={styles.hour}>
            <Text style={styles.temp}>{temp}℃</Text>
            <SkyPicture icon={weatherIcon} />
            <Text style={styles.time}>{timeShow}</Text>
          </View>
        ))}
      </HorizontalScroll>
    </View>
  );
}

export function ForecastCard({ dayForecast }: WeatherDetailInfo) {
  const styles = useStyles();
  const { size } = useTheme();
  const dateWidth = size(136) * useTextScale();
  const t = useText();
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text role="heading" style={styles.headerText}>
          {t('15_day_forecast')}
        </Text>
      </View>
      <View role="list">
        {dayForecast?.map((day, index) => (
          <View key={index} role="listitem" style={styles.day}>
            <View style={styles.rule} />
            <Text style={[styles.text, { width: dateWidth }]}>{day.timeShow}</Text>
            <SkyPicture icon={day.weatherIcon} />
            <Text numberOfLines={2} style={[styles.text, styles.words]}>
              {day.weather}
            </Text>
            <Text style={styles.text}>{rangeOf(day)}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  picture: { width: size(60), height: size(60) },
  card: { width: size(694), marginBottom: size(20), borderRadius: size(30), backgroundColor: theme.weatherCard },
  header: { flexDirection: 'row', alignItems: 'baseline', gap: size(20), padding: size(30) },
  headerText: { fontSize: size(24), color: theme.weatherHeader },
  // Long words stand one below the other.
  sun: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: size(20), rowGap: size(6) },
  hours: { gap: size(46), paddingHorizontal: size(30) },
  hour: { alignItems: 'center', gap: size(12), paddingBottom: size(30) },
  temp: { fontSize: size(26), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.weatherText },
  time: { fontSize: size(22), color: theme.weatherText },
  day: { flexDirection: 'row', alignItems: 'center', minHeight: size(100), marginHorizontal: size(30) },
  rule: { position: 'absolute', top: 0, width: '100%', height: 1, opacity: 0.35, backgroundColor: theme.weatherRule },
  text: { fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.weatherText },
  words: { flex: 1, marginHorizontal: size(16), color: theme.weatherSub },
}));
