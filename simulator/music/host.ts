import type { Direct } from '../device/control';
import { stateOf } from '../state';
import type { Device } from '../world';
import { sheets } from './catalogue';
import { dialectOf } from './dialects';
import { songValues, type Place } from './player';

export const answerManners = ['fine', 'early', 'error', 'never'] as const;

/** What the operator can set for a music host. `early`: it announces its answer before the service has replied. */
export const mannersOf = stateOf((_device: Device) => ({
  answers: 'fine' as (typeof answerManners)[number],
  refusesQueue: false,
  localSongs: 45,
}));

/** Starts an entry of a sheet from its beginning. */
export function cue(direct: Direct, device: Device, place: Place, playstatus = 'true') {
  direct.reportProgress();
  device.inner = { ...place };
  const song = songValues(device.pageType, sheets[place.sheet]?.songs[place.track]);
  direct.report({ ...song, [dialectOf(device.pageType).position[0]]: '0', playstatus });
  direct.reportProgress();
}
