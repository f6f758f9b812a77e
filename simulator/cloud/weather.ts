import type { WeatherDetailInfo, WeatherInfo } from '#/service/common';
import type { Banner } from '#/service/main';
import type { Context } from './context';

const [SUNRISE, SUNSET] = ['06:48', '18:12'];
const HOUR_MS = 3_600_000;

const skies = { sun: ['Sunny', '晴'], cloud: ['Cloudy', '多云'], overcast: ['Overcast', '阴'], rain: ['Rain', '雨'] } as const;
const week = ['cloud', 'rain', 'overcast', 'sun', 'sun', 'cloud', 'rain'] as const;

const todayAt = (time: string) => new Date(`${new Date().toDateString()} ${time}`).getTime();

export const weatherOf = ({ say }: Context): WeatherInfo => ({
  temp: 9,
  humidity: 62,
  aqi: 28,
  iconIndex: 'cloud',
  weather: say(...skies.cloud),
  sunRise: todayAt(SUNRISE),
  sunSet: todayAt(SUNSET),
});

export function weatherDetailOf(context: Context): WeatherDetailInfo {
  const { home, say } = context;
  const { temp, humidity, weather, iconIndex } = weatherOf(context);
  const [city, region] = home.cityName.split('·');
  const inHours = (hours: number) => new Date(Date.now() + hours * HOUR_MS);
  return {
    city,
    region,
    temp,
    weather,
    weatherIcon: iconIndex,
    minTemp: 5,
    maxTemp: 13,
    humidity: `${humidity}%`,
    quality: say('Good', '优'),
    wind: say('South-west, 2', '西南风2级'),
    uv: say('Low', '弱'),
    sunRise: SUNRISE,
    sunSet: SUNSET,
    hourForecast: Array.from({ length: 24 }, (_, hours) => ({
      timeShow: `${inHours(hours).getHours()}:00`,
      weatherIcon: hours < 4 ? 'cloud' : 'rain',
      temp: Math.round(9 + 4 * Math.sin((hours * Math.PI) / 12)),
    })),
    dayForecast: week.map((sky, days) => ({
      timeShow: inHours(days * 24).toLocaleDateString(say('en', 'zh'), { weekday: 'short' }),
      weatherIcon: sky,
      weather: say(skies[sky][0], skies[sky][1]),
      minTemp: 5 + (days % 3),
      maxTemp: 13 + (days % 4),
    })),
  };
}

export function bannersOf({ account: { nickName }, say }: Context): Banner[] {
  const hour = new Date().getHours();
  const [english, chinese] = hour < 12 ? ['morning', '早上'] : hour < 18 ? ['afternoon', '下午'] : ['evening', '晚上'];
  const desc = say('Bright spells for a few hours, then rain. Take an umbrella.', '多云，稍后有雨，出门记得带伞。');
  return [{ title: say(`Good ${english}, ${nickName}`, `${chinese}好，${nickName}`), desc }];
}
