import app from '../../app.json';
import { phone } from './simulated/phone.web';

export const os = phone?.state.os ?? 'android';
export const appId = () => app.expo.android.package;
export const appVersion = () => app.expo.version;
