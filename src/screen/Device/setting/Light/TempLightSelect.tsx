import { useDevice } from '#/core/home/useDevice';
import { useFun } from '#/core/home/useFun';
import type { ParamsOf } from '#/navigation/goTo';
import { PickerPage, TempRing } from './PresetPicker';

/** The ring as a plain live control: nothing is stored. */
export default function TempLightSelect({ params: { deviceId } }: { params: ParamsOf<'TempLightSelect'> }) {
  const device = useDevice(deviceId);
  const temp = useFun(device, 'temp');
  return <PickerPage>{device.uuid ? <TempRing device={{ ...device, uuid: device.uuid }} temp={temp.value} /> : null}</PickerPage>;
}
