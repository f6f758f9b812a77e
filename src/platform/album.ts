import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

/** Ends when the photo album has the picture. Fails when the user doesn't allow it. */
export async function saveToAlbum(picture: Uint8Array<ArrayBuffer>, fileName: string) {
  const { granted } = await requestPermissionsAsync(true, ['photo']);
  if (!granted) throw new Error('The photo album may not be written.');
  const file = new File(Paths.cache, fileName);
  file.write(picture);
  try {
    await Asset.create(file.uri);
  } finally {
    // The album has a copy of its own, and the picture may hold a code for signing in.
    file.delete();
  }
}
