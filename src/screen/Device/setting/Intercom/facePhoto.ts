import { Loading } from '#/common/overlay/Loading';
import { pickPhoto } from '#/common/overlay/pickPhoto';
import { toast } from '#/common/overlay/toast';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow } from '#/locales/text';

/** Lets the user take or choose a face, and gives the address under which the service keeps it. */
export async function uploadFace() {
  const photo = await pickPhoto();
  if (!photo?.base64) return undefined;
  const overlay = Loading.show();
  const { code, obj } = await ServiceApi.uploadDoorAccessImgBig({ imgData: photo.base64 });
  overlay.close();
  const imgUrl = code === '200' ? obj?.imgUrl : undefined;
  if (!imgUrl) toast(textNow('fail_upload_avator'));
  return imgUrl;
}
