import { Dimensions } from 'react-native';
import { factorOf } from '#/theme/scale';

/** The kind of screen that hosts the panel: 0 is a phone or tablet, 1 and 2 are wall panels. */
export const platform: number = 0;

export const screenWidth = Dimensions.get('window').width;

/** Points for a length in units of a screen 375 wide. One of them is two of the app's units. */
export function scaleSize(units: number) {
  const { width, height } = Dimensions.get('window');
  return Math.round(units * 2 * factorOf(width, height));
}

export { scaleSize as scaleText };

export const getButtonHitSlop = (points: number) => ({ top: points, right: points, bottom: points, left: points });
