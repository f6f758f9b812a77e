import type { Examples } from './example';

export const home: Examples<'home'> = {
  getMusicFragList: [{ id: '1', musicName: 'Doorbell', musicUrl: 'https://clips.example/doorbell.mp3' }],
  getLayerManageList: { lst: [{ structId: '1', structName: 'Ground floor' }], canAdd: true },
  getRoomManageList: { lst: [{ structId: '2', structName: 'Living room' }], canAdd: true },
};
