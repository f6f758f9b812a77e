import { TV_KEY, television, televisionBehaviour } from '../../lan/television';
import { membersOf, type Behaviour } from '../behaviour';
import { media } from '../media';
import type { DeviceFamily } from '../family';
import { json } from '../usual';

/** It takes the state of one output, or of all as number 0, and reports them all. */
const matrix: Behaviour = (device, write) => {
  if (!write) return { values: {} };
  const known = membersOf(device.values[write.funNo]);
  const change = membersOf(write.funVal);
  const all = '0' in change ? Object.fromEntries(Object.keys(known).map((no) => [no, change['0']])) : change;
  return { values: { [write.funNo]: JSON.stringify({ ...known, ...all }) } };
};

export const televisions: DeviceFamily = {
  name: 'TVs and displays',
  behaviour: media,
  kinds: {
    sonytv: {
      behaviour: televisionBehaviour,
      lan: television,
      properties: { password: TV_KEY },
      showroom: { properties: { ip: '192.168.1.31' } },
    },
    sonytv_tcp: { lan: television },
    samsung_tv: {},
    hisense_tv: { facts: { source: { choices: { 0: 'HDMI 1', 1: 'HDMI 2', 2: 'AV' } } } },
    videomatrix: {
      behaviour: matrix,
      values: {
        changeio: json({ 1: 1, 2: 1, 3: 2, 4: 3, 5: 4, 6: 1, 7: 2, 8: 8 }),
        switch: json({ 1: 'true', 2: 'true', 3: 'false', 4: 'false', 5: 'true', 6: 'false', 7: 'false', 8: 'false' }),
      },
    },
    common_vm: { values: { output1: '1', output2: '2', output3: '1', output4: '4', switch_output1: 'true', switch_all: 'true' } },
    adplayer: {
      facts: {
        bright: { min: 0, max: 100 },
        vol: { min: 0, max: 100 },
        playmode: { choices: { 1: 'in order', 2: 'shuffled', 3: 'one programme' } },
      },
      values: { playstatus: '4', bright: '60', vol: '30', playspecifyprogram: '12' },
    },
    hue_sync: {},
  },
};
