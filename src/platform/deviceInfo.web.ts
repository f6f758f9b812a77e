import app from '../../app.json';

export const os = 'web';
export const appId = () => app.expo.android.package;
export const appVersion = () => app.expo.version;
