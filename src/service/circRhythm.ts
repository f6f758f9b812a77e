import { form, get, json } from './row';

export const circRhythm = {
  getCircRhythmListDTO: get('/circRhythm/getCircRhythmListDTO', '', { result: 'reply' }),
  updateCircRhythmTempStatus: form('/circRhythm/updateCircRhythmTempStatus', 'id status', { result: 'reply' }),
  delCircRhythmTemp: form('/circRhythm/delCircRhythmTemp', 'id', { result: 'reply' }),
  getCircRhythmDTO: get('/circRhythm/getCircRhythmDTO', 'id', { result: 'reply' }),
  getSelectDeviceList: get('/circRhythm/getSelectDeviceList', 'id', { result: 'reply' }),
  saveCircRhythmDTO: json('/circRhythm/saveCircRhythmDTO', 'id name repeatDays status devices details', { result: 'reply' }),
  previewCircRhythm: form('/circRhythm/previewCircRhythm', 'id seconds', { result: 'reply' }),
};
