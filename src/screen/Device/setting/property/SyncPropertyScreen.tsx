import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { SettingList } from '#/common/list/SettingList';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { changeDeviceConfig } from '#/core/home/deviceConfig';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { Tick } from '#/screen/Pick/records/Tick';
import type { DeviceRecord } from '#/service/records';
import { SyncSpinnerAnimation } from '../kit/SyncSpinnerAnimation';
import { useProperties } from './kit';
import { TargetCard, useSameType } from './targets';

/** Copies one property. Each device has its own button, and several can sync at once. */
export default function SyncPropertyScreen({ params: { deviceId, syncPropName } }: { params: ParamsOf<'SyncPropertyScreen'> }) {
  const t = useText();
  const properties = useProperties(deviceId);
  const devices = useSameType(deviceId);
  const value = properties.data?.find(({ key }) => key === syncPropName)?.value;

  function body() {
    if (!properties.data) return <NotLoaded {...properties} />;
    if (value === undefined) return <CommonEmptyView type="common" title={t('no_syncable_properties')} />;
    if (devices.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;
    const rows = devices.map((device) => (
      <SyncRow key={device.uuid} device={device} sync={() => changeDeviceConfig(device.uuid, { [syncPropName]: value })} />
    ));
    // As one group, so that each row keeps its state when the list changes.
    return <SettingList groups={[<View key="devices">{rows}</View>]} />;
  }

  return <BasePage headerTitle={t('sync_device_properties')}>{body()}</BasePage>;
}

function SyncRow({ device, sync }: { device: DeviceRecord; sync: () => Promise<boolean> }) {
  const t = useText();
  const [state, setState] = useState<'idle' | 'syncing' | 'done' | 'failed'>('idle');

  async function start() {
    setState('syncing');
    setState((await sync()) ? 'done' : 'failed');
  }

  const end = {
    idle: <RowButton label={t('同步')} />,
    syncing: <SyncSpinnerAnimation />,
    failed: <RowButton quiet label={t('重试')} />,
    done: (
      <View accessible role="img" aria-label={t('sync_successful')}>
        <Tick on />
      </View>
    ),
  };
  return (
    <Press disabled={state === 'syncing' || state === 'done'} onPress={start}>
      <TargetCard device={device}>{end[state]}</TargetCard>
    </Press>
  );
}
