import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { ParamsOf } from '#/navigation/goTo';
import { isPathSegment } from '#/service/row';
import { RegistrationForm, type Registration } from './RegistrationForm';

type Params = ParamsOf<'ThirdCloudDeviceSetScreen'>;

/** Makes an outside device a device of the home, or deletes it from there. */
export default function ThirdCloudDeviceSetScreen({ params }: { params: Params }) {
  return isPathSegment(params.urlPrefix) && params.uuid ? <LoadedForm {...params} /> : <CommonEmptyView />;
}

function LoadedForm({ urlPrefix, uuid, parentInnerDeviceId }: Params) {
  const device = { urlPrefix, uuid, parentInnerDeviceId };
  const { data: form, loading, reload } = useLoad(() => ServiceApi.getRegCloudDeviceForm(device), [urlPrefix, uuid, parentInnerDeviceId]);
  if (!form) return <NotLoaded loading={loading} reload={reload} />;

  const save = (registration: Registration) => ServiceApi.regCloudDevice({ ...device, uuid: form.uuid, ...registration });
  const remove = () => ServiceApi.delCloudDeviceByInnerDeviceId({ innerDeviceId: form.deviceId ?? '' });
  return <RegistrationForm initial={form} onSave={form.canNetML ? save : undefined} onDelete={form.canDel ? remove : undefined} />;
}
