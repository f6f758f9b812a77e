import { form, get, is } from './row';

/** What the home plans to do next. `imgIndex` is "temp", "sensor" or "rain". */
export type NextControlItem = { id: string; imgIndex: string; title: string; content: string };

export const recommend = {
  getNextControlList: get('/recommend/getNextControlList', 'deviceId', { answer: is<{ list: NextControlItem[] }> }),
  delNextControlById: form('/recommend/delNextControlById', 'ids,'),
};
