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
    const isChosen = high === checkTrueOrFalse(values.high_pressure_set);
    // It has to suit the ducts of the home.
    return { rows: [option({ funNo: 'high_pressure_set', value: String(high), forAdmins: true }, title, isChosen)] };
  });
  return <FreshAirPage device={device} groups={groups} />;
}
