import { getCalendars } from 'expo-localization';

/** Such as "Europe/Berlin". Asked anew each time: phones travel. Not by `Intl`, which builds a whole date format for it at each request. */
export const timeZone = () => getCalendars()[0].timeZone || 'UTC';
