import { checkParseInt } from '#/core/format/check';
import { namedOptions } from '#/device/climateOptions';
import { useText } from '#/locales/text';
import { push, type ParamsOf } from '#/navigation/goTo';
import type { Row } from '../kit/rows';
import { FreshAirPage } from './FreshAirPage';
import { useFunRows } from './useFunRows';

const Views = { overview: 1, pressureModes: 2 };

/** The pressure mode with the settings that depend on it, and the PM2.5 threshold. */
export default function FreshAirMode({ params: { deviceId, type } }: { params: ParamsOf<'FreshAirMode'> }) {
  const t = useText();
  const { device, values, reading, choice, option } = useFunRows(deviceId);
  const title = t('combined_mode_set');

  const overview = [
    { ...reading('pressure_mode', title), onPress: () => push('FreshAirMode', { deviceId, type: Views.pressureModes, title }) },
    choice('pm25_config_set', t('pm25_threshold')),
  ];
  const current = checkParseInt(values.pressure_mode);
  const settingsOf: Partial<Record<number, Row[]>> = {
    1: [choice('pressure_config_set', t('combined_positive_pressure_set'))],
    2: [choice('custom_wind', t('air_exhaust')), choice('custom_air_supply', t('air_supply'))],
  };
  const pressureModes = namedOptions(device, 'pressure_mode').map(({ value, label }) => {
    const chosen = Number(value) === current;
    return { rows: [option({ funNo: 'pressure_mode', value }, label, chosen), ...((chosen && settingsOf[current]) || [])] };
  });
  return <FreshAirPage device={device} groups={Number(type) === Views.overview ? [{ rows: overview }] : pressureModes} />;
}
