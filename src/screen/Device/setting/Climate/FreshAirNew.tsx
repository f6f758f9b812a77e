import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useSettings } from '../context';
import type { Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';

export default function FreshAirNew() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const rows: Row[] = [
    { kind: 'switch', title: t('dehumidification_switch'), needs: 'dehum_switch', write: { fun: 'dehum_switch', hold: true } },
    { title: t('combined_filter_set'), onPress: () => goTo('FreshAirFilter', { deviceId, type: 1, title: t('combined_filter_reset') }) },
    { title: t('combined_operate_set'), onPress: () => goTo('FreshAirMode', { deviceId, type: 1 }) },
    { title: t('combined_high_static_pressure_set'), onPress: () => goTo('FreshAirPressure', { deviceId }) },
  ];
  return <SettingRows device={device} groups={[{ rows }]} />;
}
