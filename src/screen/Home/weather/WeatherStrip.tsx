import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useTextScale } from '#/platform/textSize';
import type { WeatherInfo } from '#/service/common';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { WeatherSign } from './WeatherSign';

type Props = {
  weather?: WeatherInfo;
  /** The greeting stands below it, and its larger picture is the one that plays again. */
  greeted: boolean;
};

export function WeatherStrip({ weather = {}, greeted }: Props) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const narrow = useTextScale() > 1.1;
  const { temp = '', humidity, aqi, iconIndex } = weather;
  const degrees = temp === '' || temp === null ? '' : `${temp}°C`;
  // It may come with its sign or without.
  const moisture = humidity && String(humidity).replace(/%?$/, '%');
  const spoken = [
    t('weather_conditions'),
    weather.weather,
    degrees,
    moisture && `${t('air_humidity')} ${moisture}`,
    aqi && `${t('air_quality')} ${aqi}`,
  ];
  return (
    <Press
      aria-label={spoken.filter(Boolean).join(', ')}
      hitSlop={size(12)}
      style={[styles.strip, narrow && styles.narrowStrip]}
      onPress={() => goTo('WeatherDetail')}
    >
      <Pill text={degrees} sign={<CommonImage name="home/temp" style={styles.sign} />} />
      <Pill text={moisture} sign={<CommonImage name="home/hum" style={styles.sign} />} />
      <Pill text={aqi && `AQI ${aqi}`} sign={<CommonImage name="home/air" style={styles.sign} />} />
      <Pill text={weather.weather} sign={<WeatherSign iconIndex={iconIndex} side={40} replays={!greeted} />} yields />
    </Press>
  );
}

function Pill({ sign, text, yields }: { sign: ReactNode; text?: string | number; yields?: boolean }) {
  const styles = useStyles();
  return (
    <View style={[styles.pill, useTextScale() > 1.1 && styles.narrowPill, yields && styles.yields]}>
      {sign}
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  strip: { flexDirection: 'row', gap: size(20) },
  // Larger words take the room between them.
  narrowStrip: { gap: size(8) },
  narrowPill: { gap: size(4), paddingHorizontal: size(12) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(8),
    minWidth: size(120),
    height: size(64),
    paddingHorizontal: size(20),
    borderRadius: size(32),
    backgroundColor: theme.weatherPill,
  },
  yields: { flexShrink: 1 },
  sign: { width: size(32), height: size(32) },
  text: { flexShrink: 1, fontSize: size(24), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.titleTextColor },
}));
