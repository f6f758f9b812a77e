import { impactAsync } from 'expo-haptics';
import { Vibration } from 'react-native';
import { os } from './deviceInfo';

/** A short vibration under the finger. An iPhone's always lasts as long as that of a call, so it gives a tap instead. */
export function vibrate(ms: number) {
  if (os === 'ios') void impactAsync();
  else Vibration.vibrate(ms);
}
