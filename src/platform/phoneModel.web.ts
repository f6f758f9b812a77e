import app from '../../app.json';
import { os } from './deviceInfo';
import type { PhoneModel } from './phoneModel';

export const phoneModel = (): PhoneModel => ({
  appName: app.expo.name,
  systemName: os === 'ios' ? 'iOS' : 'Android',
  systemVersion: '',
  manufacturer: navigator.vendor,
  brand: navigator.vendor,
  model: 'Browser',
  deviceName: 'Browser',
});
