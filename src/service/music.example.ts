import { lamp, type Examples } from './example';

export const music: Examples<'music'> = {
  getChannelMusicList: { list: [{ id: '1', name: 'Morning Rain' }], total: 1 },
  getMusicLocalControlInfo: {},
  downGetResource: '1',
  getResourceById: '{"songs":[]}',
  submitLargeDownCmdLog: '1',
  musicGetResourceById: '{"songs":[]}',
  getBSMusicPathDTO: { id: -1, fullPath: '/', folderList: [], fileList: [] },
  getSbkConfigDTO: {},
  musicGetVoiceMapSelectList: { lst: [lamp] },
};
