import { SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useDevice } from '#/core/home/useDevice';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { followKinds, knobKinds, turnedBy } from '#/device/wallPanel/bindings';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { CarrierPage } from '#/screen/Wireless/shared/CarrierPage';
import type { DeviceRecord } from '#/service/records';
import { BindingCard } from '../../panel/WallPanel/BindingCard';
import { KeysNotLoaded } from '../../panel/WallPanel/KeysNotLoaded';
import { openPage } from '../../panel/WallPanel/openPage';
import { usePanelBindings } from '../../panel/WallPanel/usePanelBindings';
import { KnobFace } from './KnobFace';
import { useChildDevices } from './useChildDevices';

const rangeKinds = knobKinds('rotate', ['bright', 'temp', 'vol', 'position']);

/** A wireless knob. Each of its keys chooses other devices for the turning to drive. */
export default function RotatePanelScreen({ params: { deviceId, deviceName } }: { params: ParamsOf<'RotatePanelScreen'> }) {
  const t = useText();
  const knob = useDevice(deviceId);
  // The response goes into the store, which has the battery's level.
  useLoad(() => ServiceApi.getDeviceDetail({ deviceId }, { loading: false }), [deviceId]);
  const { data: keys, loading, reload } = useChildDevices(deviceId);
  return (
    <CarrierPage deviceId={deviceId} deviceName={deviceName}>
      <SettingList
        groups={[
          <KnobFace key="face" knob={knob} />,
          !keys && <KeysNotLoaded loading={loading} reload={reload} />,
          keys?.length === 0 && <CommonEmptyView type="device" title={t('no_device')} />,
          ...(keys ?? []).map((key) => <KnobKey key={key.uuid} listed={key} />),
        ]}
      />
    </CarrierPage>
  );
}

function KnobKey({ listed }: { listed: DeviceRecord }) {
  const t = useText();
  const { uuid } = listed;
  const key = { ...listed, ...useDevice(uuid) };
  const panel = usePanelBindings(uuid);
  useOnReturn(panel.reloadSilently);
  return (
    <BindingCard
      place="knob"
      title={key.name}
      onOpen={() => openPage(key)}
      bindings={turnedBy(panel.keys?.[0]?.bindDevices, 'rotate', 'rotate_status')}
      emptyText={t(panel.keys ? 'unbound' : panel.failed ? 'loadFailed' : 'loading_tip')}
      unbind={(binding) => panel.unbindAndReport(uuid, binding)}
      adds={[
        { label: 'combined_rangebind', onPress: () => panel.addOneOf(uuid, rangeKinds) },
        { label: 'combined_followbind', onPress: () => panel.addOneOf(uuid, followKinds) },
      ]}
    />
  );
}
