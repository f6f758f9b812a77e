// The two halves of a text such as "2026-03-14 09:30:00", as hosts and players send it.

export const getDateTime = (dateTime = '') => dateTime.slice(0, 10);

export const getTimeDetail = (dateTime = '') => dateTime.slice(-8);
