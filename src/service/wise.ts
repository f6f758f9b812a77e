import { get } from './row';

export const wise = {
  getLocalMusicList: get('/wise/getLocalMusicList', 'deviceId pageNo pageSize', { result: 'reply' }),
  wiseSyncPosition: get('/wise/syncPosition', 'deviceId', { result: 'reply' }),
};
