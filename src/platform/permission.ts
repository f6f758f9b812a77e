import { PermissionsAndroid, Platform } from 'react-native';

const onAndroid = {
  camera: 'android.permission.CAMERA',
  microphone: 'android.permission.RECORD_AUDIO',
  phoneState: 'android.permission.READ_PHONE_STATE',
} as const;

export type Permission = keyof typeof onAndroid;

/** Whether there is nothing to ask. iOS asks by itself at the first use. */
export const isAllowed = async (permission: Permission) => Platform.OS === 'ios' || PermissionsAndroid.check(onAndroid[permission]);

/** Lets the system ask the user. */
export const askSystem = async (permission: Permission) => (await PermissionsAndroid.request(onAndroid[permission])) === 'granted';
