import type { WeatherDetailInfo, WeatherInfo } from '#/service/common';
import { CategoryEnum } from '#/service/kinds';
import type { Banner } from '#/service/main';
import { isLightOn } from '../device/light';
import { fieldsIn } from '../fields';
import type { Simulation } from '../simulation';
import { now, type World } from '../world';
import { MINUTE } from './calendar';
import type { Context } from './context';

export const SUNRISE = '06:48';
export const SUNSET = '18:12';
const HOUR_MS = 3_600_000;

/** Its name and what the greeting says about it, in English and Chinese. */
export const skies = {
  sun: ['Clear', '晴', 'A clear sky for hours. Dry and calm.', '天气晴朗，微风。'],
  cloud: ['Cloudy', '多云', 'Bright spells for a few hours, then rain. Take an umbrella.', '多云，稍后有雨，出门记得带伞。'],
  overcast: ['Overcast', '阴', 'Grey but dry for the next hours.', '天色阴沉，暂时不会下雨。'],
  rain: ['Rain', '雨', 'It is raining. Are the windows closed?', '正在下雨，记得关好门窗。'],
  snow: ['Snow', '雪', 'It is snowing. Paths may be slippery.', '正在下雪，小心路滑。'],
  fog: ['Fog', '雾', 'Thick fog outside. Take your time on the road.', '外面有大雾，出行请慢行。'],
  sandstorm: ['Sandstorm', '沙尘暴', 'Sand is in the air. Keep the windows closed.', '有沙尘，请关好门窗。'],
} as const;

/** Sunrise and sunset. The app tells night from them, so they are stretched over the whole clock to hold it at day or night. */
export const daylights = { clock: [SUNRISE, SUNSET], day: ['00:00', '23:59:59'], night: ['12:00', '12:00:01'] } as const;

type Sky = keyof typeof skies;

/** One for all homes. */
export type Weather = { sky: Sky; daylight: keyof typeof daylights; temp: number; humidity: number; aqi: number };

const outlook: Sky[] = ['rain', 'overcast', 'sun', 'sun', 'cloud', 'rain', 'cloud'];

const todayAt = (world: World, time: string) => new Date(`${new Date(now(world)).toDateString()} ${time}`).getTime();

const nameOf = (sky: Sky, { say }: Context) => say(skies[sky][0], skies[sky][1]);

export function weatherOf(context: Context): WeatherInfo {
  const { sky, daylight, ...readings } = context.world.weather;
  const [sunRise, sunSet] = daylights[daylight].map((time) => todayAt(context.world, time));
  return { ...readings, pm25: Math.round(Number(readings.aqi) * 0.7), iconIndex: sky, weather: nameOf(sky, context), sunRise, sunSet };
}

export function weatherDetailOf(context: Context): WeatherDetailInfo {
  const { home, say, world } = context;
  const { sky, temp, humidity, aqi } = world.weather;
  const [city, region] = home.cityName.split('·');
  const inHours = (hours: number) => new Date(now(world) + hours * HOUR_MS);
  return {
    city,
    region,
    temp,
    weather: nameOf(sky, context),
    weatherIcon: sky,
    minTemp: temp - 4,
    maxTemp: temp + 4,
    humidity: `${humidity}%`,
    quality: aqi <= 100 ? say('Good', '优') : say('Poor', '差'),
    wind: say('SW 2', '西南风2级'),
    uv: sky === 'sun' ? say('High', '强') : say('Low', '弱'),
    sunRise: SUNRISE,
    sunSet: SUNSET,
    hourForecast: Array.from({ length: 24 }, (_, hours) => ({
      timeShow: `${inHours(hours).getHours()}:00`,
      weatherIcon: hours < 4 ? sky : outlook[0],
      temp: Math.round(temp + 4 * Math.sin((hours * Math.PI) / 12)),
    })),
    dayForecast: [sky, ...outlook, ...outlook].map((ofDay, days) => ({
      timeShow: inHours(days * 24).toLocaleDateString(say('en-GB', 'zh'), { weekday: 'short', day: 'numeric' }),
      weatherIcon: ofDay,
      weather: nameOf(ofDay, context),
      minTemp: temp - 4 + (days % 3),
      maxTemp: temp + 4 + (days % 4),
    })),
  };
}

/** What the greeting says in the evening, in place of the weather. Nobody knows how a light is that can't be reached. */
function lightsLeftOn({ home, say }: Context) {
  const lit = home.devices.filter((device) => device.online && device.categoryId === CategoryEnum.light && isLightOn(device)).length;
  if (lit === 0) return say('All lights are out. Have a quiet night.', '灯都已关闭，祝您晚安。');
  return say(`The day is winding down. ${lit === 1 ? 'One light is' : `${lit} lights are`} still on.`, `夜色已深，还有${lit}盏灯亮着。`);
}

const partsOfDay = { morning: '早上', afternoon: '下午', evening: '晚上' };

function partOfDay(world: World) {
  const hour = { clock: new Date(now(world)).getHours(), day: 9, night: 22 }[world.weather.daylight];
  return hour < 12 ? 'morning' : hour < 18 ? 'afternoon' : 'evening';
}

export function bannersOf(context: Context): Banner[] {
  const { account, say, world } = context;
  const { nickName } = account;
  const { sky } = world.weather;
  const part = partOfDay(world);
  const desc = part === 'evening' ? lightsLeftOn(context) : say(skies[sky][2], skies[sky][3]);
  return [{ title: say(`Good ${part}, ${nickName}`, `${partsOfDay[part]}好，${nickName}`), desc }];
}

/** By then a scene has switched all its lights. */
const SWITCHED_MS = 1000;

/**
 * From now on phones load the greeting again after something was switched or dimmed, or can or can't be reached any more: it counts lights.
 * They also do when it has become another part of the day: a tablet on the wall would wish a good evening until somebody switches a light.
 * `npm start` calls it; a test's home stays silent.
 */
export function keepGreetingsTrue({ after, announce, onAnnounce, world }: Simulation) {
  const waiting = new Set<string>();
  const watchClock = (greeted: string) =>
    after(MINUTE, () => {
      const part = partOfDay(world);
      if (part !== greeted) for (const { homeId } of world.homes) announce(homeId, 'refresh_banners', '');
      watchClock(part);
    });
  watchClock(partOfDay(world));
  onAnnounce((homeId, event, payload) => {
    const { switch: switched, bright } = fieldsIn(fieldsIn(payload).funs);
    const mayCount = event === 'device_onoffline' || (event === 'deviceFunChange' && (switched ?? bright) !== undefined);
    if (!mayCount || waiting.has(homeId)) return;
    waiting.add(homeId);
    after(SWITCHED_MS, () => {
      waiting.delete(homeId);
      announce(homeId, 'refresh_banners', '');
    });
  });
}
