import { ListSettingItem } from '#/common/ListSettingItem';
import { useFun } from '#/core/useFun';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';

/** A device with its switch and the first of its functions that has a number or a name to show. */
export function DeviceRow({ device, topLine }: { device: DeviceRecord; topLine: boolean }) {
  const t = useText();
  const power = useFun(device, 'switch');
  const shown = device.funList?.find(({ valType, canRead }) => canRead && ['2', '4'].includes(String(valType)));
  const { value, unit, options } = useFun(device, shown?.funNo ?? '');
  const reading = value && (options.find((option) => option.value === value)?.name ?? value + unit);
  const offline = device.online === false;
  return (
    <ListSettingItem
      title={device.name ?? ''}
      value={offline ? t('offline') : reading}
      toggle={power.present ? { value: power.on, onChange: power.send } : undefined}
      disabled={offline || device.canControl === false}
      topLine={topLine}
    />
  );
}
