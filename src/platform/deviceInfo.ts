import { applicationId, nativeApplicationVersion } from 'expo-application';
import { Platform } from 'react-native';

export const os: 'android' | 'ios' | 'web' = Platform.OS === 'ios' ? 'ios' : 'android';
export const appId = () => applicationId ?? '';
export const appVersion = () => nativeApplicationVersion ?? '';
