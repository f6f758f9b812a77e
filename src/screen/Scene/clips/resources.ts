// The three ways to a clip's sound: recording, link and file.
import { askText } from '#/common/overlay/askText';
import { toast } from '#/common/overlay/toast';
import { isWebAddress } from '#/core/format/check';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';
import { pickAudioFile, type AudioFile } from '#/platform/audioFile';
import { loadSound } from '#/platform/sound';

export const Kind = { recording: 0, link: 1, file: 2 };
/** By kind. */
export const kindNames = ['MusicFragmentEdit_record', 'MusicFragmentEdit_link', 'file_upload'] as const;

/** `data` is the Base64 text of what was recorded or picked in this edit. */
export type Resource = { url: string; data?: string };

export async function uploadSound(data: string, suffix = 'aac'): Promise<Resource | undefined> {
  const { code, obj } = await ServiceApi.uploadFile({ data, scene: 'music', suffix }, { loading: true });
  if (code === '200' && obj?.fileUrl) return { url: obj.fileUrl, data };
  toast(textNow('upload_failed'));
  return undefined;
}

/** It becomes part of the stored file's name, so nothing but a few letters or digits will do. */
function suffixOf({ fileName = '', fileExtension }: AudioFile) {
  const suffix = /\.([^.]*)$/.exec(fileExtension ? `.${fileExtension}` : fileName)?.[1] ?? '';
  return /^[a-z\d]{1,8}$/i.test(suffix) ? suffix : 'aac';
}

export async function askFile() {
  const file = await withLoading(true, pickAudioFile).catch(() => {
    toast(textNow('select_file_error'));
    return undefined;
  });
  return file && uploadSound(file.base64, suffixOf(file));
}

const checkMusicUrl = async (url: string) =>
  isWebAddress(url) &&
  loadSound(url).then(
    (sound) => {
      sound.release();
      return true;
    },
    () => false,
  );

export async function askLink(): Promise<Resource | undefined> {
  const url = (
    await askText({ title: textNow('MusicFragmentEdit_link_address'), required: true, moreLines: true, verbatim: true })
  )?.trim();
  if (!url) return undefined;
  if (await withLoading(true, () => checkMusicUrl(url))) return { url };
  toast(textNow('MusicFragmentEdit_play_tip'));
  return undefined;
}
