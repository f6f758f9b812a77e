import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';
import { os } from './deviceInfo';

/** How a screen comes in from the side. Phones keep their own transition. */
export const sideways = 'default';

const instant = { animation: 'timing', config: { duration: 0 } } as const;

/**
 * How it comes under Reduce Motion. With `none` the stack would give the screens below `display: 'none'`. An iPhone then makes the next
 * screen from their views, but leaves the gestures on them: a finger on a switch there would move a slider below.
 */
export const atOnce: StackNavigationOptions =
  os === 'ios'
    ? {
        animation: sideways,
        cardStyleInterpolator: CardStyleInterpolators.forNoAnimation,
        transitionSpec: { open: instant, close: instant },
      }
    : { animation: 'none' };
