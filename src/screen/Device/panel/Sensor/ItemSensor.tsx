import { useFun } from '#/core/home/useFun';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { ReadingsCard } from '../kit/ReadingsCard';
import { colors } from './colors';
import { SensorColumn } from './pieces';
import { TriggerCard } from './TriggerCard';

/** A detector of gas, water or smoke. */
export default function ItemSensor() {
  const t = useText();
  const { theme } = useTheme(colors);
  const device = usePageDevice();
  const { on } = useFun(device, 'status');
  const isOffline = device.online === false;
  const status = isOffline ? { text: t('offline'), color: theme.text9 } : { text: t('normal') };
  return (
    <SensorColumn>
      <TriggerCard units={60} />
      {/* Nothing is called normal beside an alarm. */}
      {on && !isOffline ? null : <ReadingsCard readings={[{ ...status, caption: t('device_status') }]} />}
    </SensorColumn>
  );
}
