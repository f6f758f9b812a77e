import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import type { CloudDevice } from '#/service/cloud';
import { isPathSegment } from '#/service/row';
import { CloudPage } from './CloudPage';
import { CloudRow } from './CloudRow';
import { openCloudDevice, openRegistration } from './openCloudDevice';
import { useCloudList } from './useCloudList';

type Params = ParamsOf<'ThirdCloudChildDeviceAddScreen'>;

/** The devices under a hub of an outside cloud. */
export default function ThirdCloudChildDeviceAddScreen({ params }: { params: Params }) {
  return isPathSegment(params.urlPrefix) && params.parentUuid ? <Children {...params} /> : <CommonEmptyView />;
}

function Children({ urlPrefix, parentUuid, parentInnerDeviceId }: Params) {
  const t = useText();
  const list = useCloudList((pulled) => ServiceApi.getChildDevices({ urlPrefix, uuid: parentUuid }, { loading: !pulled }), {
    query: [urlPrefix, parentUuid],
  });
  useHeader({ onRight: () => openRegistration(urlPrefix, parentUuid) });

  function open(child: CloudDevice) {
    if (parentInnerDeviceId) openCloudDevice(child, urlPrefix, parentInnerDeviceId);
    else toast(t('please_set_parent_device'));
  }

  const rows = (list.data?.children ?? []).map((child) => (
    <CloudRow key={child.uuid} name={child.name} online={child.online} room={child.structName} onPress={() => open(child)} />
  ));
  return <CloudPage list={list} rows={rows} />;
}
