import type { Examples } from './example';

export const home: Examples<'home'> = {
  getMusicFragList: [{ id: '1', musicName: 'Doorbell', musicUrl: 'https://clips.example/doorbell.mp3' }],
};
