import { getCalendars } from 'expo-localization';
import { onForeground } from './appState';

/** Such as "Europe/Berlin". Asked anew each time: phones travel. Not by `Intl`, which builds a whole date format for it at each request. */
export const timeZone = () => getCalendars()[0].timeZone || 'UTC';

const DAY = 86_400_000;
const LONG_AGO = Date.UTC(1972);
const APART = 40;
let shift = 0;

/**
 * After a journey JavaScript's engine, Hermes, would go on telling the time of the old zone for weeks. It keeps the offsets of 32 spells of
 * time, and asks the phone only for others. So 40 days of long ago take their places, each time others than those that it has by now.
 */
onForeground(() => {
  shift = APART / 2 - shift;
  for (let count = 0; count < 40; count++) new Date(LONG_AGO + (shift + count * APART) * DAY).getHours();
});
