import { textNow } from '#/locales/text';
import { saveToAlbum } from '#/platform/album';
import { toast } from '../overlay/toast';
import { downloadPicture } from './downloadPicture';
import { pictureType } from './pictureType';

/** Downloads a picture into the phone's album, and tells the user how that went. */
export async function savePicture(url: string) {
  try {
    const picture = await downloadPicture(url);
    await saveToAlbum(picture, `image_${Date.now()}.${pictureType(picture)}`);
    toast(textNow('image_saved_check_album'));
  } catch (error) {
    console.error('A picture could not be saved.', error);
    toast(textNow('download_failed'));
  }
}
