/*
 * Checks what quick controls send for a light's colour or temperature and for a volume step. Each
 * case passes a bare device and its stored values, and compares the resulting writes or level. No
 * state is shared between cases.
 */
import { expect, test } from 'vitest';
import type { Write } from '#/core/home/control';
import { stepVolume } from './musicVolume';
import { playerVolumeCommand } from './player';
import { roomLightWrites } from './roomLights';

/**
 * The functions carry no configuration, so the limits seen below are defaults.
 */
const device = (pageType: string, ...funs: string[]) => ({ uuid: 'own', pageType, funList: funs.map((funNo) => ({ funNo })) });
/**
 * Gives "hue2=240 sat=100" for two writes, and an empty text for none.
 */
const told = (writes: Write[]) => writes.map(({ funNo, value }) => `${funNo}=${value}`).join(' ');

const color = { id: '6', name: 'Dark blue', hue: 240, sat: 100, light: 20 };

// The colour's light of 20 is a share of full brightness: 20% of 255 is 51, hence 33 in hex. A lit
// #808080 keeps its 80 instead. A coded hue is 240 / 360 × 255 = 170, or aa, written three times.
test.each([
  ['a black colour light takes the level of the colour', device('colorlight', 'rgb'), { rgb: '#000000' }, { color }, 'rgb=#000033'],
  ['a lit colour light keeps its level', device('colorlight', 'rgb'), { rgb: '#808080' }, { color }, 'rgb=#000080'],
  ['a hue in degrees is preferred', device('hsvlight', 'hue', 'hue2'), {}, { color }, 'hue2=240 sat=100'],
  ['otherwise the hue is coded', device('hsvlight', 'hue'), {}, { color }, 'hue=#aaaaaa sat=100'],
  ['a white light takes no colour', device('templight', 'temp'), {}, { color }, ''],
  ['a white light takes a temperature', device('templight', 'temp'), {}, { kelvin: 3800 }, 'temp=3800'],
  ['a light without one takes none', device('hsvlight', 'hue2'), {}, { kelvin: 3800 }, ''],
  ['a colour light takes no temperature', device('colorlight', 'rgb', 'temp'), {}, { kelvin: 3800 }, ''],
])('%s', (_, light, values, wish, writes) => expect(told(roomLightWrites(light, values, wish))).toBe(writes));

test.each([
  [{ vol: '95' }, 1, 100],
  [{ vol: '3' }, -1, 0],
  [{}, 1, 10],
] as const)('the volume %j steps by %i within its limits', (values, direction, level) =>
  expect(stepVolume(device('sbk', 'vol'), values, direction)).toBe(level),
);

// A `zdplayer` gets its key code besides `volplus`, but an amplifier gets the volume function
// alone, under its own id.
test.each([
  ['zdplayer', 1, undefined, 'own keyclick=14 volplus=true'],
  ['zdplayer', -1, 'amplifier', 'amplifier volsub=true'],
  ['defaultplayer', -1, '', 'own volsub=true'],
] as const)('the volume of %s steps by %i, with the amplifier %j', (pageType, direction, amplifierId, sent) => {
  const { deviceId, writes } = playerVolumeCommand(device(pageType), direction, amplifierId);
  expect(`${deviceId} ${told(writes)}`).toBe(sent);
});
