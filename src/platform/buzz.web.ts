import { Vibration } from 'react-native';

export const buzz = (ms: number) => Vibration.vibrate(ms);
