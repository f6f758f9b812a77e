import { Fragment } from 'react';
import { Text } from 'react-native';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { checkParseInt } from '#/core/format/check';
import { useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun, getDeviceFunUnit } from '#/device/funs';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { ReadingsCard } from '../kit/ReadingsCard';
import { HourlyChart } from './HourlyChart';
import { SensorColumn } from './pieces';

const quantities = [
  { funNo: 'temp', unit: '℃', name: 'temp' },
  { funNo: 'hum', unit: '%', name: 'humidity' },
] as const;

export default function HumitureSensor() {
  const styles = useStyles();
  const t = useText();
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const measured = quantities
    .filter(({ funNo }) => checkHasFun(device, funNo))
    .map(({ funNo, unit, name }) => ({ funNo, unit: getDeviceFunUnit(device, funNo, unit), name: t(name) }));
  if (measured.length === 0) return <CommonEmptyView type="common" title={t('no_data')} />;
  return (
    <SensorColumn>
      <ReadingsCard
        large
        readings={measured.map(({ funNo, unit, name }) => ({ text: checkParseInt(values[funNo]) + unit, caption: name }))}
      />
      {measured.map(({ funNo, unit, name }) => (
        <Fragment key={funNo}>
          <Text role="heading" style={styles.heading}>
            {name}
          </Text>
          <HourlyChart funNo={funNo} unit={unit} name={name} />
        </Fragment>
      ))}
    </SensorColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: { marginHorizontal: size(58), marginVertical: size(16), fontSize: size(28), color: theme.title },
}));
