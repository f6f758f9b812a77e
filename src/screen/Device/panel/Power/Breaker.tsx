import { View } from 'react-native';
import { useFun } from '#/core/home/useFun';
import { useDeviceFunValMap } from '#/core/home/values';
import { breakerReadings } from '#/device/meter';
import { makeStyles, useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { PowerPill } from '../kit/PowerPill';
import { StagePicture } from '../kit/StagePicture';
import { Readings } from './Readings';

/** A circuit breaker, or without a switch a meter that is always on. */
export default function Breaker() {
  const styles = useStyles();
  const { size } = useTheme();
  const { bottom } = useScreenScale();
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const power = useFun(device, 'switch');
  const on = power.on || !power.present;
  const bar = !power.present ? undefined : (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, size(24)) }]}>
      <PowerPill on={on} onPress={() => power.send(!on, { hold: true })} />
    </View>
  );
  return (
    <PanelColumn footer={bar}>
      <StagePicture name={on ? 'panel/power/breaker_on' : 'panel/power/breaker_off'} width={400} style={styles.picture} />
      <Fold />
      {on ? breakerReadings(device, values).map((readings) => <Readings key={readings[0]?.funNo} readings={readings} />) : null}
    </PanelColumn>
  );
}

const useStyles = makeStyles((theme, size) => ({
  picture: { marginVertical: size(58) },
  bar: { paddingTop: size(24), alignItems: 'center', backgroundColor: theme.cardBackground, boxShadow: theme.barShadow },
}));
