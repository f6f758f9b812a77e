import { View } from 'react-native';
import { applyWrites } from '#/core/home/control';
import { useDeviceFunValMap } from '#/core/home/values';
import { plugReadings } from '#/device/meter';
import { isPlugOn, togglePlug } from '#/device/plug';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { PowerPill } from '../kit/PowerPill';
import { StagePicture } from '../kit/StagePicture';
import { Readings } from './Readings';

export default function Plug() {
  const styles = useStyles();
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const readings = plugReadings(device, values);
  const on = isPlugOn(device, values);
  return (
    <PanelColumn>
      <StagePicture name="panel/plug/plug" width={360} dimmed={!on} style={styles.picture} />
      <Fold />
      <View style={styles.readings}>{readings.length > 0 ? <Readings readings={readings} /> : null}</View>
      <View style={styles.gap} />
      <PowerPill on={on} onPress={() => applyWrites(device.uuid, togglePlug(device, values))} />
      <Gap weight={1} />
    </PanelColumn>
  );
}

const useStyles = makeStyles((_, size) => ({
  picture: { marginVertical: size(48) },
  readings: { minHeight: size(220) },
  // On a short phone it gives way, so that the button stays in sight.
  gap: { flexGrow: 100, maxHeight: size(392) },
}));
