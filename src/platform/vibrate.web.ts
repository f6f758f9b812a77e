import { Vibration } from 'react-native';

export const vibrate = (ms: number) => Vibration.vibrate(ms);
