import { push } from '#/navigation/goTo';
import { VARIABLE_KEY } from '../form/enums';

/** Opens the page of what a row is about. A variable's page has its scenes and its log. */
export const openDevice = (deviceId: string, title: string, key: string | undefined) =>
  push('DeviceDetail', { title, deviceId, fromType: key === VARIABLE_KEY ? 'sceneSetting' : undefined });
