import { checkTrueOrFalse } from '#/core/format/check';
import { namedOptions } from '#/device/climateOptions';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { FreshAirPage } from './FreshAirPage';
import { useFunRows } from './useFunRows';

/** Normal or high static pressure. */
export default function FreshAirPressure({ params: { deviceId } }: { params: ParamsOf<'FreshAirPressure'> }) {
  const t = useText();
  const { device, values, option } = useFunRows(deviceId);
  const groups = namedOptions(device, 'high_pressure_set').map(({ value }) => {
    const high = checkTrueOrFalse(value);
    const title = t(high ? 'combined_high_static_pressure_mode' : 'combined_normal_mode');
    return { rows: [option('high_pressure_set', String(high), title, high === checkTrueOrFalse(values.high_pressure_set))] };
  });
  return <FreshAirPage device={device} groups={groups} />;
}
