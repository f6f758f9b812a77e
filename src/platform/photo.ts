import { File } from 'expo-file-system';
import { Image } from 'expo-image';
import { CameraType, getPendingResultAsync, launchCameraAsync, launchImageLibraryAsync, type ImagePickerOptions } from 'expo-image-picker';

export type PhotoSource = 'camera' | 'album';
export type Photo = { base64: string; fileName: string };
export type PhotoOptions = {
  /** Neither side is longer, in pixels. Without it the picture keeps its own size. */
  maxSize?: number;
  /** From 0 to 1. */
  quality?: number;
};

/** The image library decodes at a limited size, and its disk cache is the one place where it encodes a picture again. */
async function scaledDown(uri: string, maxSize: number) {
  const cacheKey = `${uri}#${maxSize}`;
  await Image.writeToCacheAsync(await Image.loadAsync(uri, { maxWidth: maxSize, maxHeight: maxSize }), cacheKey);
  const path = await Image.getCachePathAsync(cacheKey);
  return path ? new File(path.startsWith('file:') ? path : `file://${path}`).base64() : undefined;
}

/**
 * Below full quality both systems make a JPEG of whatever the album holds. At full quality Android hands on the file as it is, which
 * may be HEIC, and a large photo would not be uploaded in time.
 */
const MAX_QUALITY = 0.8;

/** Says what the picture is now: the system's own name tells of the file in the album, and a scaled one may be a PNG. */
const nameOf = (original: string, base64: string) => `${original.replace(/\.[^.]*$/, '')}.${base64.startsWith('/9j/') ? 'jpg' : 'png'}`;

/**
 * Android may end the app while the camera is in front. The app then starts anew, and who asks for the camera again gets the photo that was taken:
 * where memory is short, a second one would be lost in the same way.
 */
async function photoTakenBefore() {
  const result = await getPendingResultAsync().catch(() => null);
  return result && 'assets' in result && result.assets ? result : undefined;
}

/** Opens the system's picker for one photo. Undefined when the user cancels. The app must be allowed to use the camera. */
export async function openPhotoPicker(source: PhotoSource, { maxSize, quality = 1 }: PhotoOptions): Promise<Photo | undefined> {
  const options: ImagePickerOptions = {
    mediaTypes: ['images'],
    cameraType: CameraType.back,
    base64: true,
    quality: Math.min(quality, MAX_QUALITY),
  };
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const kept = source === 'camera' ? await photoTakenBefore() : undefined;
  const { assets } = kept ?? (await launch(options));
  const asset = assets?.[0];
  if (!asset?.base64) return undefined;
  const tooLarge = maxSize !== undefined && Math.max(asset.width, asset.height) > maxSize;
  const smaller = tooLarge ? await scaledDown(asset.uri, maxSize).catch(() => undefined) : undefined;
  const base64 = smaller ?? asset.base64;
  return { base64, fileName: nameOf(asset.fileName ?? asset.uri.slice(asset.uri.lastIndexOf('/') + 1), base64) };
}
