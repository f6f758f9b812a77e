import { Button } from '#/common/button/Button';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { goTo, push } from '#/navigation/goTo';
import type { ThinkHomeDevice } from '#/service/thinkhome';
import { CloudPage } from '../list/CloudPage';
import { CloudRow } from '../list/CloudRow';
import { openCloudDevice } from '../list/openCloudDevice';
import { useCloudList } from '../list/useCloudList';
import { TOP_LEVEL } from './levels';

/** One level of the tree: the gateways, or the children of one. */
export function ThinkHomeDeviceList({ urlPrefix, parentId = TOP_LEVEL }: { urlPrefix: string; parentId?: string }) {
  const t = useText();
  const list = useCloudList(() => ServiceApi.getThinkHomeDevices({ parentId }), { query: [parentId] });

  function open({ deviceId, canSplit, ...device }: ThinkHomeDevice) {
    // Unlike other hubs, a gateway shows its children without being registered.
    if (canSplit) push('ThirdCloudDeviceAddScreen', { type: 'thinkhome', urlPrefix, parentId: deviceId });
    else openCloudDevice({ ...device, uuid: deviceId }, urlPrefix);
  }

  async function addGateway() {
    const mac = await askScreen('ModifyParamScreen', {
      title: t('combined_add_gateway'),
      placeholder: t('combined_please_enter_mac_address'),
      verbatim: true,
    });
    if (mac === undefined) return;
    await isAccepted(ServiceApi.addDeviceByMac({ mac }));
    // Also after a failure: only the answer may have been lost.
    list.reload();
  }

  return (
    <CloudPage
      list={list}
      rows={(list.data?.devices ?? []).map((device) => (
        <CloudRow key={device.deviceId} name={device.name} online={device.online} room={device.structName} onPress={() => open(device)} />
      ))}
      buttons={
        <>
          <Button label={t('combined_add_gateway')} onPress={() => void addGateway()} />
          <Button
            kind="quiet"
            label={t('combined_add_panel')}
            onPress={() => goTo('ThinkHomeDeviceAddScreen', { title: t('combined_add_panel'), parentId })}
          />
        </>
      }
    />
  );
}
