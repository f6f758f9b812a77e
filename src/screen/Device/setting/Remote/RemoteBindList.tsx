import { useState } from 'react';
import { View } from 'react-native';
import { RowButton } from '#/common/button/RowButton';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { isEditRefused } from '#/core/home/rights';
import { getCurFunVal } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { DeviceLine } from '../kit/DeviceLine';
import { SyncSpinnerAnimation } from '../kit/SyncSpinnerAnimation';

/** Binds devices to a scene remote. The bound ones come first. */
export default function RemoteBindList({ params: { deviceId } }: { params: ParamsOf<'RemoteBindList'> }) {
  const t = useText();
  const offered = useLoad(() => ServiceApi.getCanSelectBindDeviceList({ deviceId }), [deviceId]);
  const bound = useLoad((options) => ServiceApi.getHasBindDeviceList({ deviceId }, options), [deviceId], { shows: 'bindings' });
  const [busy, setBusy] = useState<readonly string[]>([]);
  const boundIds = bound.data?.map(({ uuid }) => uuid) ?? [];

  async function change(controlDeviceId: string, isBound: boolean) {
    if (isEditRefused()) return;
    if (isBound && getCurFunVal(deviceId, 'control_device') === controlDeviceId)
      return toast(t('当前设备正在使用中，请先取消控制'), 'center');
    setBusy((ids) => [...ids, controlDeviceId]);
    const key = { deviceId, controlDeviceId };
    const accepted = await isAccepted(isBound ? ServiceApi.unBindControlDevice(key) : ServiceApi.bindControlDevice(key));
    if (accepted) await bound.refresh();
    setBusy((ids) => ids.filter((id) => id !== controlDeviceId));
  }

  // What is bound must be known, or a tap would bind again.
  if (!offered.data || !bound.data) {
    const missing = offered.data ? bound : offered;
    return <NotLoaded loading={offered.loading || bound.loading} reload={missing.reload} />;
  }
  if (offered.data.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;
  const isBound = ({ uuid }: { uuid: string }) => boundIds.includes(uuid);
  const rows = [...offered.data.filter(isBound), ...offered.data.filter((device) => !isBound(device))];
  return (
    <SettingList
      groups={rows.map((device) => ({
        rows: [
          <View key={device.uuid}>
            <DeviceLine device={{ ...device, iconIndex: device.iconIndex ?? 'scene_control_device' }}>
              {busy.includes(device.uuid) ? (
                <SyncSpinnerAnimation />
              ) : (
                <RowButton
                  quiet={isBound(device)}
                  label={t(isBound(device) ? 'remove' : 'bind')}
                  of={device.name}
                  onPress={() => void change(device.uuid, isBound(device))}
                />
              )}
            </DeviceLine>
          </View>,
        ],
      }))}
    />
  );
}
