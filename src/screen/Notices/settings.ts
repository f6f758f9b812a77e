import { optionalText, setting } from '#/core/storage/setting';

export const { get: getNotifyMode } = setting('notifyMode', optionalText());
