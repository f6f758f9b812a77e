import { Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { checkParseInt } from '#/core/format/check';
import { useDeviceFunValMap } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { PanelCard, PanelTitle } from '../kit/PanelCard';
import { ReadingsRow, type Reading } from '../kit/ReadingsCard';
import { SensorColumn } from './pieces';

/** The air indoors, and for comparison the weather. */
export default function MultipleSensor() {
  const styles = useStyles();
  const t = useText();
  const values = useDeviceFunValMap(usePageDevice().uuid);
  const weather = useLoad((options) => ServiceApi.getWeather({}, options), [], { retries: true }).data;
  const indoors = (funNo: FunKey, unit: string, caption: string) => ({ text: checkParseInt(values[funNo]) + unit, caption });
  const outdoors = [
    { text: `${weather?.temp ?? ''}℃`, caption: t('temp') },
    { text: `${weather?.pm25 ?? ''}\u03BCg/m³`, caption: 'PM2.5' },
    { text: `${weather?.humidity ?? ''}`, caption: t('humidity') },
  ];
  return (
    <SensorColumn>
      <PanelCard style={styles.card}>
        <PanelTitle>{t('indoor_environment')}</PanelTitle>
        <View style={styles.rings}>
          <Ring {...indoors('temp', '℃', t('temp'))} />
          <Ring {...indoors('hum', '%', t('humidity'))} />
        </View>
        <ReadingsRow readings={[indoors('co2', 'ppm', 'CO2'), indoors('tvoc', 'ppm', 'TVOC'), indoors('pm25', '\u00B5g/m³', 'PM2.5')]} />
      </PanelCard>
      <PanelCard style={styles.card}>
        <PanelTitle>{t('outdoor_environment')}</PanelTitle>
        <ReadingsRow readings={outdoors} />
      </PanelCard>
    </SensorColumn>
  );
}

/** The arc is decoration: it doesn't follow the value. */
function Ring({ text, caption }: Reading) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <View accessible role="group" aria-label={`${caption} ${text}`} style={styles.ring}>
      <Svg width={size(240)} height={size(110)} viewBox="0 0 240 110">
        <Path d="M11.9 99.9A110 110 0 0 1 228.1 99.9" fill="none" stroke={theme.logo} strokeWidth={10} strokeLinecap="round" />
      </Svg>
      <Text style={styles.value}>{text}</Text>
      <Text style={styles.caption}>{caption}</Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { paddingTop: size(30), paddingBottom: size(50), gap: size(50) },
  rings: { flexDirection: 'row' },
  ring: { flex: 1, alignItems: 'center' },
  value: { marginTop: -size(50), fontSize: size(50), fontVariant: ['tabular-nums'], color: theme.textDefault },
  caption: { marginTop: size(10), fontSize: size(28), color: theme.title },
}));
