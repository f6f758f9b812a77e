// The devices to which properties can be copied.
import type { ReactNode } from 'react';
import { Card } from '#/common/list/Card';
import { hasIcon } from '#/common/display/AppIcon';
import { useDevice, useWirelessDeviceList } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { DeviceLine } from '../kit/DeviceLine';

/** All devices of this device's type, itself included. */
export const useSameType = (deviceId: string) => useWirelessDeviceList(useDevice(deviceId).appDeviceTypeId);

/** A device as these lists show it. */
export const asTarget = (device: DeviceRecord, unassigned: string) => ({
  ...device,
  iconIndex: hasIcon(device.iconIndex?.toString()) ? device.iconIndex : 'scene_control_device',
  desc: device.desc || unassigned,
});

export function TargetCard({ device, children }: { device: DeviceRecord; children: ReactNode }) {
  const t = useText();
  return (
    <Card>
      <DeviceLine device={asTarget(device, t('未分配'))}>{children}</DeviceLine>
    </Card>
  );
}
