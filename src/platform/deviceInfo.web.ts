import app from '../../app.json';

export const os = 'web';
export const appVersion = () => app.expo.version;
