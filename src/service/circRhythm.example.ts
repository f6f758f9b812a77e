import { lamp, type Examples } from './example';

export const circRhythm: Examples<'circRhythm'> = {
  getCircRhythmListDTO: { list: [{ id: '1', name: 'Daylight', status: 1 }] },
  getCircRhythmDTO: { id: '1', name: 'Daylight', status: 1, devices: [lamp.uuid], repeatDays: ['1', '2', '3', '4', '5'], details: [] },
  getSelectDeviceList: [lamp],
};
