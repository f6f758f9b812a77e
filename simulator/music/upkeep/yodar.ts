import { membersOf, type State } from '../../device/behaviour';
import { accounts, codeOf, newCode } from './account';
import { pageOf } from '../dialects';
import { findStations, forgetStation, megahertz, storedStations } from './radio';
import { like } from '../library';
import { songOf } from '../player';
import { shelfOf } from '../shelf';
import type { Upkeep } from './upkeep';

const NO_TIMER = '-1';

/** What `chsameplay` tells after a command: 0 no party, 1 one that it can join, 2 it plays in one. */
const partyAfter: Record<string, string> = { 3: '1', 4: '2', 5: '0' };

const account = accounts.defaultmusic2!;

/** The host looks whether its code has been confirmed when it is asked for its account. */
function accountNow(device: State) {
  const isSignedIn = membersOf(device.values.qqmusic_vip).userLogin === 1;
  return isSignedIn || codeOf(device).isConfirmed ? account.signedIn : account.signedOut;
}

const fmCommand = { scan: 0, remove: 2 };

const yodarHost: Upkeep = {
  radio: {
    sources: ['1'],
    library: '5',
    select: ({ id, source }) => (Number(source) === 1 ? id : undefined),
    say: (station) => ({ playinfo: JSON.stringify(station ? { id: station.id, name: `${megahertz(station)} MHz` } : {}) }),
  },
  chores: {
    playfav: {
      start(command, device) {
        const { id, like: liked } = membersOf(command);
        // Without an id it is about the song that plays.
        if (id === undefined) like(shelfOf(device), songOf(device), liked === 'true');
        return { playfav: '' };
      },
    },
    fm: {
      start(command, device) {
        const { option, id } = membersOf(command);
        if (option === fmCommand.remove) forgetStation(device, id);
        if (option !== fmCommand.scan) return undefined;
        findStations(device);
        return { fm: '1' };
      },
      ms: 3000,
      end: { fm: '0' },
    },
    qqmusic_login: { start: (_, device) => ({ qqmusic_login: JSON.stringify({ qrCodeUrl: newCode(device) }) }) },
    qqmusic_status: { start: (_, device) => accountNow(device) },
    qqmusic_vip: { start: (_, device) => ({ qqmusic_vip: accountNow(device).qqmusic_vip ?? '' }) },
    qqmusic_quit: {
      start(_, device) {
        codeOf(device).isConfirmed = false;
        return account.signedOut;
      },
    },
    chsameplay: { start: (command) => ({ chsameplay: partyAfter[command] ?? '0' }) },
    change_channel_name: {
      start: (name, { values }) => ({ channel_config: JSON.stringify({ ...membersOf(values.channel_config), name }) }),
    },
    delete_timer: { start: () => ({ add_timer: NO_TIMER }) },
    upload_app: { start: () => ({ upload_app: '2' }), ms: 3000, end: { upload_app: '0' } },
  },
  answers: {
    folder({ source, begin, size }, device) {
      if (source !== 1) return undefined;
      const { all } = storedStations(device);
      const list = all.map((station) => ({ id: station.id, name: `${megahertz(station)} MHz`, url: station.name }));
      return { total: all.length, nodeList: pageOf(list, Number(begin), size) };
    },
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
