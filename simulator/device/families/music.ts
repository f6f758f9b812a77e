import { sonos } from '../../lan/sonos';
import { player, songValues } from '../../music/player';
import { withUpkeep } from '../../music/upkeep';
import { accounts } from '../../music/upkeep/account';
import type { DeviceFamily } from '../family';
import { json } from '../usual';

export const music: DeviceFamily = {
  name: 'Music',
  behaviour: withUpkeep(player),
  values: { regionvol: json({ 1: '30', 2: '20' }) },
  kinds: {
    sonos: {
      funs: 'playstatus vol mute playmode skip musicinfo timeposition',
      values: songValues('sonos'),
      lan: sonos,
      showroom: { cloudId: 'RINCON_A1', properties: { ip: '192.168.1.60' } },
    },
    sbk: {
      values: { ...songValues('sbk'), playmode: '4' },
      facts: { source: { choices: { 1: 'local', 2: 'Bluetooth', 3: 'line in' } } },
      properties: { area_num: '2' },
    },
    wise: {
      values: {
        ...songValues('wise'),
        source: '0',
        playmode: '1',
        soundeffects: '0',
        vol: '6',
        regionvol: json({ Kitchen: '5', Garden: '7', Terrace: '3' }),
      },
    },
    backaudio: {
      values: { ...songValues('backaudio'), source: '1', playmode: '1', soundeffects: '1', wmode: '1', media_mode: '1', syncstatus: '2' },
      facts: { syncstatus: { choices: { 1: 'running', 2: 'done' } } },
      properties: { multi_media: '1' },
    },
    backaudio_new: {
      values: { ...songValues('backaudio_new'), ...accounts.backaudio_new?.signedIn, add_timer: '{}' },
      facts: {
        source: { choices: { 1: 'cloud music', 2: 'local music', 8: 'line in', 9: 'Bluetooth', 10: 'radio 1', 11: 'radio 2' } },
      },
      showroom: { cDevId: 'back-1' },
    },
    // It takes a position in ms.
    hope: { values: songValues('hope'), properties: { area_num: '2' }, facts: { position: { max: 36_000_000 } } },
    hopeqq: {},
    hope_qq: {},
    miyue: { values: songValues('miyue') },
    defaultmusic: { values: { ...songValues('defaultmusic'), source: '5', playmode: '0' } },
    defaultmusic2: {
      values: {
        ...songValues('defaultmusic2'),
        ...accounts.defaultmusic2?.signedIn,
        add_timer: '-1',
        source: '5',
        device_type: '0',
        party: json({ remoteControl: 1, airplayParty: 1, airplayPartyPassword: '', dlnaParty: 0, master: 1, onlyLocalHost: 0 }),
        channel_config: json({ name: 'Living room', airplay: 1, airplayPassword: '', dlna: 1 }),
      },
      facts: {
        add_timer: { min: -1 },
        source: { choices: { 0: 'local', 1: 'radio', 2: 'input 2', 3: 'internet radio', 4: 'input 1', 5: 'cloud music' } },
      },
    },
    pad_86: { values: { ...songValues('pad_86'), ...accounts.pad_86?.signedIn } },
    zxf_music: { values: { ...songValues('zxf_music'), ...accounts.zxf_music?.signedIn } },
  },
  variants: [
    ['Sonos by cloud', 'sonos', { cloudId: 'RINCON_B2' }],
    [
      'MiYue by song id',
      'miyue',
      { funs: 'playinfo playstatus vol mute playmode prev next position musicselect musiclistop syncResource' },
    ],
    ['Yodar, one channel', 'defaultmusic2', { values: { device_type: '1' } }],
  ],
};
