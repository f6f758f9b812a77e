import type { MusicClip } from '#/service/home';
import { fileUrl, keepFile } from '../cloud/files';
import { text, type Handlers } from '../cloud/handler';
import { refuse } from '../cloud/refuse';
import { managedHome, nameOf } from '../cloud/things';
import { stateOf } from '../state';
import { newId, type Home } from '../world';

export const clipsOf = stateOf((_home: Home): MusicClip[] => []);

const clipOf = (home: Home, id: string) =>
  clipsOf(home).find((clip) => clip.id === id) ?? refuse('This clip does not exist.', '片段不存在');

export const clips: Handlers<'home'> = {
  getMusicFragList: (_, { home }) => clipsOf(home).map(({ recordData: _data, ...clip }) => clip),
  addMusicFrag({ body }, context) {
    const home = managedHome(context);
    const clip = { ...body, id: body.id || newId(context.world), musicName: nameOf(body.musicName) };
    if (body.id) Object.assign(clipOf(home, body.id), clip);
    else clipsOf(home).push(clip);
  },
  delMusicFrag({ id }, context) {
    const home = managedHome(context);
    clipsOf(home).splice(clipsOf(home).indexOf(clipOf(home, id)), 1);
  },
};

export const upload: Handlers<'upload'> = {
  uploadFile({ data, scene, suffix }, context) {
    const bytes = Buffer.from(text(data), 'base64');
    if (bytes.length === 0 || !/^[a-z\d]{1,8}$/i.test(text(suffix))) refuse('This file cannot be stored.', '文件格式不正确');
    const fileId = keepFile(context.world, `${text(scene) === 'app_notify_pic' ? 'image' : 'audio'}/${text(suffix)}`, bytes);
    return { fileUrl: fileUrl(context, fileId), filePath: `/files/${fileId}` };
  },
};
