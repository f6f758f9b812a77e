import { hourConfig } from '#/device/appliance/robotTables';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { SettingRowsPage } from '../kit/SettingRows';
import { useBaseStation } from './robotRows';

/** How long the base station dries the mop. */
export default function HotSetting({ params: { deviceId } }: { params: ParamsOf<'HotSetting'> }) {
  const t = useText();
  const { device, source, radioRows } = useBaseStation(deviceId);
  const rows = radioRows('base_station_setup_drying_time', hourConfig);
  return <SettingRowsPage device={device} source={source} groups={[{ title: t('standard'), rows }]} />;
}
