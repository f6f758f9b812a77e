import { form } from './row';

export const pic = {
  notifyPadPic: form('/pic/notify/notifyPadPic', 'deviceId filePath', { result: 'reply', changes: 'settings' }),
};
