import { View } from 'react-native';
import { Slider } from '#/common/slider/Slider';
import type { Entry } from '#/device/climateTables';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { PageText } from '../../kit/PageText';
import { Dimmed } from '../../kit/PanelColumn';
import { useFunSlider } from '../../kit/useFunSlider';
import { usePanelDevice } from '../../kit/usePanelDevice';
import { JfCard, useStateColor } from './JfCard';

const states: Entry[] = [
  { value: '0', icon: 'icon_power_upply', text: 'shutdown' },
  { value: '1', icon: 'icon_go_home', text: 'go_home' },
  { value: '2', icon: 'icon_left_home', text: 'leave_home' },
];

/** The master unit: a comfort and an eco temperature for the whole home. */
export default function JfAirCon() {
  const t = useText();
  const state = usePanelDevice().values.switch ?? '';
  const on = !['0', 'false', ''].includes(state);
  const color = useStateColor(state === '1' || state === '2');
  return (
    <JfCard
      readings={[
        ['water_tank_temp', t('water_tank'), '°C'],
        ['outtemp', t('outdoor'), '°C'],
      ]}
      states={states}
      on={on}
      color={color}
    >
      <Temperature funNo="comfort_temp" name={t('combined_comfort_temperature')} disabled={!on} />
      <Temperature funNo="save_energy_temp" name={t('combined_eco_temperature')} disabled={!on} />
    </JfCard>
  );
}

function Temperature({ funNo, name, disabled }: { funNo: FunKey; name: string; disabled: boolean }) {
  const styles = useStyles();
  const { range, value, ...writes } = useFunSlider(funNo, { min: 16, max: 30 });
  return (
    <Dimmed when={disabled} style={styles.row}>
      <View style={styles.words}>
        <PageText style={styles.name}>{name}</PageText>
        <PageText units={50}>{`${value}℃`}</PageText>
      </View>
      <Slider name={name} unit="℃" range={{ ...range, step: 1 }} value={Math.trunc(value)} disabled={disabled} {...writes} />
    </Dimmed>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { alignSelf: 'stretch', alignItems: 'stretch', justifyContent: 'center', height: size(220), paddingHorizontal: size(50) },
  words: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: size(20) },
  name: { flexShrink: 1, textAlign: 'left' },
}));
