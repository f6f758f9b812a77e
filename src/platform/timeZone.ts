/** Such as "Europe/Berlin". Asked anew each time: phones travel. */
export const timeZone = () => new Intl.DateTimeFormat().resolvedOptions().timeZone || 'UTC';
