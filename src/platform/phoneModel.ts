import { requireOptionalNativeModule } from 'expo';
import { applicationName } from 'expo-application';
import { Platform } from 'react-native';

export type PhoneModel = Record<'appName' | 'systemName' | 'systemVersion' | 'manufacturer' | 'brand' | 'model' | 'deviceName', string>;

function hardware() {
  if (Platform.OS === 'android') {
    const { Release, Manufacturer, Brand, Model } = Platform.constants;
    return { systemName: 'Android', systemVersion: Release, manufacturer: Manufacturer, brand: Brand, model: Model };
  }
  const model = Platform.OS === 'ios' && Platform.isPad ? 'iPad' : 'iPhone';
  return { systemName: 'iOS', systemVersion: String(Platform.Version), manufacturer: 'Apple', brand: 'Apple', model };
}

/** What the phone says about itself. `deviceName` is the name that its user gave it. */
export const phoneModel = (): PhoneModel => ({
  ...hardware(),
  appName: applicationName ?? '',
  deviceName: requireOptionalNativeModule<{ deviceName?: string }>('ExponentConstants')?.deviceName ?? '',
});
