import { form, get, is, json } from './row';

/** `status`: 1 on, 2 off, 3 off after a fault. */
export type CircRhythmSummary = { id: string; name?: string; status?: number; canEdit?: boolean; canDel?: boolean };

/** Times are seconds from midnight, and -1 stands for `defaultTime`. `bright` runs to 254, `temp` is in kelvin. */
export type CircRhythmPeriod = { time?: number | string; bright?: number; temp?: number; defaultTime?: number; forbid?: boolean };

export type CircRhythmTemplate = {
  id?: string;
  name?: string;
  status?: number;
  devices?: string[];
  /** "0" is Sunday. */
  repeatDays?: string[];
  /** `timeKey` runs from "1", early morning, to "4", night. */
  details?: { timeKey: string; vals?: CircRhythmPeriod }[];
};

type OfferedLight = { uuid: string; name?: string; desc?: string; iconIndex?: string | number; roomId?: string; selected?: boolean };

export const circRhythm = {
  getCircRhythmListDTO: get('/circRhythm/getCircRhythmListDTO', '', {
    result: 'reply',
    answer: is<{ list?: CircRhythmSummary[]; canAdd?: boolean }>,
  }),
  updateCircRhythmTempStatus: form('/circRhythm/updateCircRhythmTempStatus', 'id status', { result: 'reply', changes: 'rhythms' }),
  delCircRhythmTemp: form('/circRhythm/delCircRhythmTemp', 'id', { result: 'reply', changes: 'rhythms' }),
  getCircRhythmDTO: get('/circRhythm/getCircRhythmDTO', 'id', { result: 'reply', answer: is<CircRhythmTemplate> }),
  getSelectDeviceList: get('/circRhythm/getSelectDeviceList', 'id', { result: 'reply', answer: is<{ lst?: OfferedLight[] }> }),
  saveCircRhythmDTO: json('/circRhythm/saveCircRhythmDTO', '', {
    result: 'reply',
    body: is<CircRhythmTemplate>,
    answer: is<string | undefined>,
    changes: 'rhythms',
  }),
  previewCircRhythm: form('/circRhythm/previewCircRhythm', 'id seconds', { result: 'reply' }),
};
