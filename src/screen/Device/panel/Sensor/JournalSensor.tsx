import { View } from 'react-native';
import { Halves } from '#/common/page/Halves';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { SensorLog, useSensorLog } from './shared/SensorLog';
import { TriggerCard } from './TriggerCard';

/** A sensor of motion, doors, windows or rain: its state over what it has noticed. */
export default function JournalSensor() {
  const styles = useStyles();
  const log = useSensorLog(usePageDevice().uuid, 'status', 0);
  return (
    <View style={styles.page}>
      <Halves upper={<TriggerCard units={50} />} lower={<SensorLog log={log} />} fills="lower" />
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({ page: { flex: 1, paddingTop: size(20) } }));
