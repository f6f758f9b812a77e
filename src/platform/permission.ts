import { Camera } from 'expo-camera';
import { PermissionsAndroid, Platform } from 'react-native';
import { sleep } from '#/core/format/check';

const onAndroid = {
  camera: 'android.permission.CAMERA',
  microphone: 'android.permission.RECORD_AUDIO',
  phoneState: 'android.permission.READ_PHONE_STATE',
} as const;

export type Permission = keyof typeof onAndroid;

/** Whether there is nothing to ask. On iOS only the camera needs asking: the system asks for the microphone at its first use. */
export async function hasPermission(permission: Permission) {
  if (Platform.OS !== 'ios') return PermissionsAndroid.check(onAndroid[permission]);
  return permission !== 'camera' || (await Camera.getCameraPermissionsAsync()).granted;
}

/** Android draws nothing more of the app once its question is open, and why the app asks must be on the screen by then. */
const DRAWN_MS = 100;

/** Lets the system ask the user. */
export async function requestPermission(permission: Permission) {
  if (Platform.OS !== 'ios') {
    await sleep(DRAWN_MS);
    return (await PermissionsAndroid.request(onAndroid[permission])) === 'granted';
  }
  return permission !== 'camera' || (await Camera.requestCameraPermissionsAsync()).granted;
}
