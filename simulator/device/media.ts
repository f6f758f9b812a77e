import { funOf, isOn, membersOf, numberOf, towards, type Behaviour, type Step } from './behaviour';

export const songs = [
  { name: 'Morning Light', artist: 'The Window Seats', album: 'Slow Sundays', duration: 214 },
  { name: 'Paper Boats', artist: 'Ines Marlow', album: 'Low Tide', duration: 187 },
  { name: 'Kitchen Waltz', artist: 'Trio Ahorn', album: 'Rooms', duration: 243 },
];

const VOLUME_STEP = 2;

/** Music hosts, players and amplifiers. */
export const media: Behaviour = (device, write): Step => {
  if (!write) return { values: {} };
  const { funNo, funVal } = write;
  const [, volume, way] = /^(\w*vol)(plus|sub)$/.exec(funNo) ?? [];
  if (volume) {
    const limit = numberOf(funOf(device, volume)?.[way === 'plus' ? 'maxVal' : 'minVal']);
    return { values: { [volume]: String(towards(numberOf(device.values[volume]), limit, VOLUME_STEP)) } };
  }
  const playing = songs.findIndex(({ name }) => name === membersOf(device.values.playinfo).name);
  if (playing >= 0 && (funNo === 'next' || funNo === 'prev')) {
    const song = songs.at((playing + (funNo === 'next' ? 1 : -1)) % songs.length);
    return { values: { playinfo: JSON.stringify(song), position: '0' } };
  }
  if (funNo === 'playstatus' && isOn(funVal)) return { values: { switch: 'true' } };
  if (funNo === 'switch' && !isOn(funVal) && device.values.playstatus === 'true') return { values: { playstatus: 'false' } };
  return { values: {} };
};
