import { membersOf, numberOf } from '../../device/behaviour';
import type { Device, Home } from '../../world';
import { lyricsOf, songs } from '../catalogue';
import { backAccount, newCode } from './account';
import { findStations, forgetStation, megahertz, storedStations, type Station } from './radio';
import type { Upkeep } from './upkeep';

const json = JSON.stringify;

const hostsOf = (home: Home) => home.devices.filter(({ pageType }) => pageType === 'backaudio_new');
const localId = ({ cDevId, deviceId }: Device) => String(cDevId ?? deviceId);

/** The entries of a list in a command, by their local id. */
function entriesIn(command: string | undefined, name: string) {
  const list = membersOf(command)[name];
  return new Map((Array.isArray(list) ? list : []).map((entry: object) => [String(Reflect.get(entry, 'cDevId')), entry]));
}

const stationRecord = (station: Station) => ({ fmId: station.id, freq: megahertz(station), freqName: station.name });

const backAudioNew: Upkeep = {
  radio: {
    sources: ['10', '11'],
    library: '1',
    select: ({ type, Id }) => (type === 'Fm' ? Id : undefined),
    say: (station) => ({ currentmusic: json({ media: station ? stationRecord(station) : {} }) }),
  },
  chores: {
    add_timer: {
      start(command) {
        const { Times, Programs } = membersOf(command);
        return { add_timer: json({ remainTime: numberOf(String(Times)), remainSecond: 0, remainCount: numberOf(String(Programs)) }) };
      },
    },
  },
  answers: {
    GetFm: (_, device) => ({ fmList: storedStations(device).all.map(stationRecord) }),
    Del: ({ Id }, device) => ({ resultCode: forgetStation(device, Id) ? 0 : 1 }),
    AutoSearch(_, device, _home, report) {
      findStations(device);
      report({ fm: '1' });
      report({ fm: '2' }, 3000);
      return {};
    },
    LoginState({ switchAccount }, device) {
      const isSignedIn = device.values.qqmusic_status === 'true';
      return isSignedIn && switchAccount !== true ? { status: 1, data: backAccount } : { status: 0, qrcode: newCode(device) };
    },
    SongLyric({ songId }) {
      const song = songs.find(({ id }) => id === songId);
      return song && { content: Buffer.from(lyricsOf(song)).toString('base64') };
    },
    DlanAirFoundState(_, { values }, home) {
      const set = entriesIn(values.push_config, 'Stats');
      return { Stats: hostsOf(home).map((host) => ({ cDevId: localId(host), state: 1, ...set.get(localId(host)) })) };
    },
    CascadeInfo(_, { values }, home) {
      const joined = entriesIn(values.cascade, 'cascadeClients');
      return hostsOf(home).map((host) => ({
        Name: host.values.change_host_name || host.name,
        cDevId: localId(host),
        IsCascade: Number(joined.has(localId(host))),
      }));
    },
  },
};

export const backAudio: Record<string, Upkeep> = { backaudio_new: backAudioNew };
