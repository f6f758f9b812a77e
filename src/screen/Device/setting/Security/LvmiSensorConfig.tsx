import { RowButton } from '#/common/button/RowButton';
import { useFun } from '#/core/home/useFun';
import { distanceNames, sensitivityNames, WORK_MODE, workModeNames } from '#/device/presence';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useSettings } from '../context';
import type { Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { namedChoice } from './namedChoice';

/** The settings of a presence sensor. */
export default function LvmiSensorConfig() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const mode = workModeNames[useFun(device, WORK_MODE).value];
  const reset = useFun(device, 'ctrl_ch66_status');
  const resetTitle = t('reset_unmanned_status');
  const rows: Row[] = [
    { title: t('combined_area_setting'), onPress: () => goTo('AreaConfig', { deviceId }) },
    {
      title: t('work_mode'),
      explain: t('set_sensor_work_mode'),
      value: mode && t(mode),
      onPress: () => goTo('LvmiWorkConfig', { deviceId }),
    },
    namedChoice(t, 'presence_monitir_sensitivity', 'sensitivity', sensitivityNames),
    namedChoice(t, 'proximity_sensing_distance', 'set_device_mode2', distanceNames),
    namedChoice(t, 'fall_monitoring_sensitivity', 'fall_sensitivity', sensitivityNames),
    { title: resetTitle, children: <RowButton label={t('reset')} of={resetTitle} onPress={() => reset.send(true)} /> },
  ];
  return <SettingRows device={device} groups={rows.map((row) => ({ rows: [row] }))} />;
}
