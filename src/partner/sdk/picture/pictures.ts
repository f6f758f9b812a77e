import { app } from '#/core/app';
import { NativeModule } from '../../loader/native';
import { SyncQueue } from './SyncQueue';

const base = process.env.EXPO_PUBLIC_PANEL_PICTURES ?? '';

export const hasPictureHost = base !== '';

/** The address of one of the SDK's own pictures. */
export const getImageUrl = (group: string, size: string, name: string | undefined, extension = 'png') =>
  name ? `${base}${group}/${size}/${name}.${extension}` : '';

const PREFIX = 'image_';
const MAX_ENTRIES = 512;

export const getImageFromCache = async (url: string) => app.cache.getString(PREFIX + url);

export async function setImageToCache(url: string, dataUrl: string) {
  const others = app.cache.getAllKeys().filter((key) => key.startsWith(PREFIX) && key !== PREFIX + url);
  for (const key of others.slice(MAX_ENTRIES - 1)) app.cache.remove(key);
  app.cache.set(PREFIX + url, dataUrl);
}

const queue = new SyncQueue(2);

/** The data address of a picture's smaller form, or undefined if there is none. Rejects if the native side fails. */
export async function compressedImage(url: string, quality: number) {
  const cached = await getImageFromCache(url).catch(() => undefined);
  if (cached) return cached;
  const base64 = await queue.enqueue(async () => NativeModule.compressImageByQuality?.(url, quality));
  if (!base64) return undefined;
  const dataUrl = `data:image/jpeg;base64,${base64}`;
  // A full store only means that the picture is compressed again next time.
  await setImageToCache(url, dataUrl).catch(() => {});
  return dataUrl;
}
