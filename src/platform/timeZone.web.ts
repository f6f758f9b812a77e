// Where there is `Temporal`, it spares the start the 50 ms that the first `DateTimeFormat` takes to load its tables.
const { Temporal } = globalThis as { Temporal?: { Now: { timeZoneId: () => string } } };

/** Such as "Europe/Berlin". Asked anew each time: phones travel. */
export const timeZone = () => Temporal?.Now.timeZoneId() || new Intl.DateTimeFormat().resolvedOptions().timeZone || 'UTC';
