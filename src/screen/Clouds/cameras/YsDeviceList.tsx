import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import type { YsCamera } from '#/service/ys';
import { CloudPage } from '../list/CloudPage';
import { useCloudList } from '../list/useCloudList';
import { loadAccount } from './accounts';
import { registeredAs } from './cameras';
import { listCameras } from './listCameras';

/** Undefined when the account is gone or has no token. */
async function loadCameras(mapId: string) {
  const account = await loadAccount(mapId);
  if (!account?.accessToken) return undefined;
  try {
    return { appKey: account.accessKey, cameras: await listCameras(account) };
  } catch (reason) {
    if (typeof reason === 'string') toast(reason);
    throw reason;
  }
}

/** The cameras of one developer account. */
export default function YsDeviceList({ params: { mapId } }: { params: ParamsOf<'YsDeviceList'> }) {
  const t = useText();
  const { data, loading, failed, reload } = useLoad(() => loadCameras(mapId), [mapId]);
  if (data) return <Cameras {...data} />;
  return loading || failed ? <NotLoaded loading={loading} reload={reload} /> : <CommonEmptyView title={t('unauthorized')} />;
}

function Cameras({ appKey, cameras }: { appKey: string; cameras: YsCamera[] }) {
  const list = useCloudList(() => ServiceApi.getConfigYsDeviceDTO({ appKey }));

  function rowOf(camera: YsCamera) {
    const { deviceSerial, cameraNo, name, ...model } = camera;
    const inHome = registeredAs(camera, list.data?.lstDevice ?? []);
    const title = inHome?.name || name;
    return {
      title,
      value: inHome?.homeStructName,
      onPress: () =>
        goTo('YsDeviceAddView', {
          deviceName: title,
          structId: inHome?.homeStructId,
          structName: inHome?.homeStructName,
          homeDeviceId: inHome?.homeDeviceId,
          camera: { ...model, appKey, deviceSerialNo: deviceSerial, channelNo: cameraNo, ysDeviceName: name },
        }),
    };
  }

  // Until the service has answered, a registered camera would look new, and saving it would overwrite its name and room.
  return <CloudPage list={list} caption={null} rows={list.isLoaded ? cameras.map(rowOf) : []} />;
}
