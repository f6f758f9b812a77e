import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import type { RowGroup } from '../kit/rows';
import { SettingRowsPage } from '../kit/SettingRows';

/** A page of rows for a fresh-air unit, or a notice when the home doesn't have the unit. */
export function FreshAirPage({ device, groups }: { device: Partial<DeviceRecord>; groups: readonly RowGroup[] }) {
  const t = useText();
  return device.uuid ? <SettingRowsPage device={device} groups={groups} /> : <CommonEmptyView type="device" title={t('no_device')} />;
}
