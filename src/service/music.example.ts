import type { Examples } from './example';

export const music: Examples<'music'> = {
  getMusicLocalControlInfo: {},
  musicGetResourceById: '{"songs":[]}',
  getBSMusicPathDTO: { id: -1, fullPath: '/', folderList: [], fileList: [] },
};
