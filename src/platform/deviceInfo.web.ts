import app from '../../app.json';

export const os = 'web';
export const appVersion = () => app.expo.version;

/** `crypto.randomUUID` is missing over plain HTTP. */
export const randomId = () => Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('');
