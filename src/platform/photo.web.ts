import { CameraType, launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import type { Photo, PhotoOptions, PhotoSource } from './photo';
import { phone } from './simulated/phone.web';

async function asJpeg(uri: string, { maxSize = Infinity, quality = 1 }: PhotoOptions) {
  const image = Object.assign(new Image(), { src: uri });
  await image.decode();
  const scale = Math.min(1, maxSize / Math.max(image.naturalWidth, image.naturalHeight));
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(image.naturalWidth * scale));
  canvas.height = Math.max(1, Math.round(image.naturalHeight * scale));
  canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', quality).replace(/^.*?,/, '');
}

/** The browser's file dialog, unless the operator has decided what the user picks. */
export async function openPhotoPicker(source: PhotoSource, options: PhotoOptions): Promise<Photo | undefined> {
  const decided = phone?.state.photo ?? 'ask';
  if (decided === 'cancel') return undefined;
  if (decided === 'fail') throw new Error('The picker could not be opened.');
  if (decided !== 'ask') return { base64: await asJpeg(`/outside/pictures/room-${decided}.svg`, options), fileName: `${decided}.jpg` };

  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const asset = (await launch({ mediaTypes: ['images'], cameraType: CameraType.back, base64: true })).assets?.[0];
  if (!asset?.base64) return undefined;
  const fileName = asset.fileName ?? 'photo.jpg';
  if (Math.max(asset.width, asset.height) <= (options.maxSize ?? Infinity)) return { base64: asset.base64, fileName };
  return { base64: await asJpeg(asset.uri, options), fileName: fileName.replace(/(\.[^.]*)?$/, '.jpg') };
}
