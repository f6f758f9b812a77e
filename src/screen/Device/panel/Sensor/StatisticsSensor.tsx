import { useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import { kindOf } from '#/device/kinds';
import { measurementOf } from '#/device/sensor';
import { useText } from '#/locales/text';
import { usePageDevice } from '../../page/context';
import { ReadingsCard } from '../kit/ReadingsCard';
import { HourlyChart } from './HourlyChart';
import { SensorColumn, SensorGlyph, StateCard } from './pieces';

/** A sensor of one quantity. */
export default function StatisticsSensor() {
  const t = useText();
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const measurement = measurementOf(device, values);
  if (!measurement) return null;
  const { funNo, unit, text, lit } = measurement;
  const { iconName, trueColor } = kindOf(device.pageType).look;
  const windLevel = checkHasFun(device, 'wind_level') && { text: values.wind_level || '0', caption: t('风力等级') };
  return (
    <SensorColumn>
      {funNo === 'wind_speed' ? (
        <ReadingsCard large readings={[{ text, caption: t('当前风速') }, windLevel]} />
      ) : (
        <StateCard text={text} awake={false}>
          <SensorGlyph name={iconName} color={trueColor} lit={lit} units={60} />
        </StateCard>
      )}
      <HourlyChart funNo={funNo} unit={unit} name={device.name ?? funNo} />
    </SensorColumn>
  );
}
