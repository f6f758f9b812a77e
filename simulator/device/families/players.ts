import { filmPlayer } from '../../films/player';
import { player } from '../../lan/player';
import type { DeviceFamily } from '../family';
import { json } from '../usual';

const HOUR = 3_600_000;
const subtitles = json(['English', 'Deutsch', '中文'].map((text, index) => ({ index, text, selected: Number(index === 0) })));
const coast = { title: 'The Long Coast', status: true, duration: 80 * 60_000 };
const playing = { switch: 'true', playstatus: 'true' };

export const players: DeviceFamily = {
  name: 'Video players',
  behaviour: filmPlayer,
  values: { AppList: '[]', swithsublist: subtitles },
  facts: {
    resolution_sel: { choices: { 1: 'Auto', 2: '1080p', 3: '4K' } },
    inputsource: { choices: { 1: 'HDMI 1', 2: 'HDMI 2', 3: 'optical' } },
    application_list: { choices: { 1: 'Film Box', 2: 'Garden Radio' } },
    vol: { min: 0, max: 60 },
  },
  kinds: {
    wdplayer: { showroom: { values: { playinfo: json({ mgid: '11', movieType: 'mgtv', playStatus: 1 }), playstatus: '1' } } },
    oppoplayer: { showroom: { values: { playinfo: '{"playStatus":1}' } } },
    aimei_player: {
      showroom: {
        properties: { sn: 'AM-1001' },
        values: { ...playing, playinfo: json({ id: 2, playStatus: 1, duration: 5220, playPosition: 754 }), playpos: '754' },
      },
    },
    common_player: { showroom: { values: { playinfo: '{"playStatus":1}' } } },
    defaultplayer: { showroom: { values: { playinfo: '{"fileName":"The Long Coast.mkv","playStatus":1}' } } },
    ygplayer: {},
    syplayer: {},
    zdplayer: {
      lan: player,
      showroom: {
        properties: { ip: '192.168.1.45', amplifier: 'Cinema amplifier' },
        values: { ...playing, playinfo: json(coast), playpos: String(HOUR / 2) },
      },
    },
    teli_player: { properties: { ftp_ip: '192.168.1.46', ftp_port: '21' } },
  },
  variants: [
    [
      'Summer house cinema',
      'zdplayer',
      {
        properties: { ip: '10.0.7.45', amplifier: 'Key amplifier' },
        values: { ...playing, playinfo: json({ ...coast, title: 'Three Lanterns' }) },
      },
    ],
    ['Karaoke', 'ygplayer', { properties: { ip: '192.168.1.47' } }],
    ['Cinema amplifier', 'commonpoweramp', { facts: { vol: { min: 0, max: 80 } }, values: { vol: '30' } }],
    ['Key amplifier', 'commonpoweramp', { funs: 'switch volplus volsub mute' }],
  ],
};
