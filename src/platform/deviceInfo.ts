import { applicationId, nativeApplicationVersion } from 'expo-application';
import { Platform } from 'react-native';

/** Whose behaviour the app follows. In the browser it is the simulated phone's system. */
export const os: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';
export const appId = () => applicationId ?? '';
export const appVersion = () => nativeApplicationVersion ?? '';
