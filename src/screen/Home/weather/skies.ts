import type { AnimationName } from '#/img/motion';
import type { PictureName } from '#/img/picture';

/** `loop` is false for an animation that builds its picture up and then rests. */
type Sign = { animation: AnimationName; still: PictureName; loop: boolean };

const skies = new Map<unknown, Sign & { backdrop: PictureName }>([
  ['cloud', { animation: 'cloud', still: 'weather/detail_cloud', backdrop: 'weather/weather_cloud', loop: false }],
  ['sun', { animation: 'sun', still: 'weather/detail_sun', backdrop: 'weather/weather_sun', loop: false }],
  ['fog', { animation: 'fog', still: 'weather/detail_foggy', backdrop: 'weather/weather_fog', loop: true }],
  ['rain', { animation: 'rain', still: 'weather/detail_rain', backdrop: 'weather/weather_rain', loop: true }],
  ['snow', { animation: 'snow', still: 'weather/detail_snow', backdrop: 'weather/weather_snow', loop: true }],
  ['overcast', { animation: 'overcast', still: 'weather/detail_overcast', backdrop: 'weather/weather_overcast', loop: true }],
  ['sandstorm', { animation: 'sandstorm', still: 'weather/detail_sandstorm', backdrop: 'weather/weather_sandstorm', loop: true }],
]);

/** A missing key counts as clouds. An unknown key has no pictures. */
export const skyOf = (key: string | number | undefined) => skies.get(key ?? 'cloud');

/** The picture and animation on the Home tab. At night they show the night, but whether the animation is endless depends on the weather. */
export function signOf(iconIndex: string | undefined, night: boolean): Sign | undefined {
  const sign = night ? ({ animation: 'night', still: 'weather/detail_night' } as const) : skyOf(iconIndex);
  return sign && { animation: sign.animation, still: sign.still, loop: skies.get(iconIndex)?.loop ?? true };
}
