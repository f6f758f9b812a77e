import { textNow } from '#/locales/text';
import { openPhotoPicker, type Photo, type PhotoOptions, type PhotoSource } from '#/platform/photo';
import { choose } from './choose';
import { alertCameraRefused, PermissionCamera } from './permission';

/** Asks "camera or album" and opens it for one photo. Undefined when the user cancels, refuses the camera, or the picker fails. */
export async function pickPhoto(options: PhotoOptions = {}): Promise<Photo | undefined> {
  const source = await choose<PhotoSource>(textNow('take_photo_upload'), [
    { label: textNow('take_photo'), value: 'camera' },
    { label: textNow('select_from_album'), value: 'album' },
  ]);
  if (!source || (source === 'camera' && !(await PermissionCamera(alertCameraRefused)))) return undefined;
  return openPhotoPicker(source, options).catch(() => undefined);
}
