import { membersOf } from '../../device/behaviour';
import type { Upkeep } from './upkeep';

const NO_TIMER = '-1';

/** What `chsameplay` tells after a command: 0 no party, 1 one that it can join, 2 it plays in one. */
const partyAfter: Record<string, string> = { 3: '1', 4: '2', 5: '0' };

const yodarHost: Upkeep = {
  chores: {
    chsameplay: { start: (command) => ({ chsameplay: partyAfter[command] ?? '0' }) },
    change_channel_name: {
      start: (name, { values }) => ({ channel_config: JSON.stringify({ ...membersOf(values.channel_config), name }) }),
    },
    delete_timer: { start: () => ({ add_timer: NO_TIMER }) },
    upload_app: { start: () => ({ upload_app: '2' }), ms: 3000, end: { upload_app: '0' } },
  },
  answers: {
    systemInfo: (_, { name, deviceId, values, properties }) => ({
      ip: properties.ip ?? '192.168.1.70',
      name: values.change_host_name || name,
      deviceTypeName: values.device_type === '1' ? 'YX-1' : 'YX-8',
      channelCount: values.device_type === '1' ? 1 : 8,
      uuid: `YX${deviceId.padStart(10, '0')}`,
      version: '3.4.1',
      romVersion: '118',
      isRegister: 1,
      isMusicVip: true,
      dateTime: new Date().toISOString().replace('T', ' ').slice(0, 19),
    }),
  },
};

export const yodar: Record<string, Upkeep> = { defaultmusic2: yodarHost };
