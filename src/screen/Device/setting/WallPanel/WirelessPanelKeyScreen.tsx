import { useState } from 'react';
import { SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { ofKind, switchKinds } from '#/device/wallPanel/bindings';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { CarrierPage } from '#/screen/Wireless/shared/CarrierPage';
import DeviceScene from '../../page/scenes/DeviceScene';
import { BindingCard } from '../../panel/WallPanel/BindingCard';
import { usePanelBindings } from '../../panel/WallPanel/usePanelBindings';

/** One key of a wireless panel: the devices that are bound to it, and its scenes. */
export default function WirelessPanelKeyScreen({ params: { deviceId, title } }: { params: ParamsOf<'WirelessPanelKeyScreen'> }) {
  const t = useText();
  const [tab, setTab] = useState(0);
  return (
    <CarrierPage deviceId={deviceId} deviceName={title} settings={{ showLogOnly: true }}>
      <TabBar spread names={[t('device_list'), t('scene_list')]} index={tab} onIndex={setTab} />
      <Pager
        count={2}
        index={tab}
        onIndex={setTab}
        page={(each) => (each === 0 ? <KeyBindings deviceId={deviceId} /> : <DeviceScene params={{ deviceId }} />)}
      />
    </CarrierPage>
  );
}

function KeyBindings({ deviceId }: { deviceId: string }) {
  const t = useText();
  const { keys, loading, reload, add, unbind } = usePanelBindings(deviceId);
  if (!keys) return <NotLoaded loading={loading} reload={reload} />;
  if (keys.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;
  const cards = keys.flatMap(({ uuid, bindDevices, supportDistribute }) =>
    switchKinds.map(({ title, kind }) => (
      <BindingCard
        key={uuid + title}
        place="key"
        title={t(title)}
        bindings={ofKind(bindDevices, kind)}
        unbind={(binding) => unbind(uuid, binding)}
        adds={[
          { label: '添加绑定', onPress: () => add(uuid, kind, { local: false }) },
          supportDistribute && { label: 'add_bind_localization', onPress: () => add(uuid, kind, { local: true }) },
        ]}
      />
    )),
  );
  return <SettingList groups={cards} />;
}
