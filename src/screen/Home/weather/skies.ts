import type { FilmName } from '#/img/motion';
import type { PictureName } from '#/img/picture';

/** `loop` is false for a film that builds its picture up and then rests. */
type Sign = { film: FilmName; still: PictureName; loop: boolean };

const skies = new Map<unknown, Sign & { backdrop: PictureName }>([
  ['cloud', { film: 'cloud', still: 'weather/detail_cloud', backdrop: 'weather/weather_cloud', loop: false }],
  ['sun', { film: 'sun', still: 'weather/detail_sun', backdrop: 'weather/weather_sun', loop: false }],
  ['fog', { film: 'fog', still: 'weather/detail_foggy', backdrop: 'weather/weather_fog', loop: true }],
  ['rain', { film: 'rain', still: 'weather/detail_rain', backdrop: 'weather/weather_rain', loop: true }],
  ['snow', { film: 'snow', still: 'weather/detail_snow', backdrop: 'weather/weather_snow', loop: true }],
  ['overcast', { film: 'overcast', still: 'weather/detail_overcast', backdrop: 'weather/weather_overcast', loop: true }],
  ['sandstorm', { film: 'sandstorm', still: 'weather/detail_sandstorm', backdrop: 'weather/weather_sandstorm', loop: true }],
]);

/** No key counts as clouds; one that we don't know has no pictures. */
export const skyOf = (key: string | number | undefined) => skies.get(key ?? 'cloud');

/** What the Home tab shows. Whether it loops is the day's weather's to say, at night too. */
export function signOf(iconIndex: string | undefined, night: boolean): Sign | undefined {
  const sign = night ? ({ film: 'night', still: 'weather/detail_night' } as const) : skyOf(iconIndex);
  return sign && { film: sign.film, still: sign.still, loop: skies.get(iconIndex)?.loop ?? true };
}
