import { CategoryEnum } from '#/service/kinds';
import type { Device, World } from '../world';

/** Many hosts have one loudness in `vol` and another in `regionvol`, or never report the latter. Those whose zones have names go by these alone. */
function setZonesApart({ categoryId, values, properties }: Device) {
  if (categoryId !== CategoryEnum.music || !values.regionvol?.startsWith('{"1"')) return;
  if (properties.area_num === '2') values.regionvol = JSON.stringify({ 1: '7', 2: '20' });
  else delete values.regionvol;
}

function dropUnits({ categoryId, funs }: Device) {
  if (categoryId === CategoryEnum.sensor) for (const fun of funs) fun.unit = undefined;
}

/** For the quirks that change a device's own data. */
export function applyQuirks({ quirks }: World, device: Device) {
  if (quirks.has('ownZones')) setZonesApart(device);
  if (quirks.has('noUnits')) dropUnits(device);
}
