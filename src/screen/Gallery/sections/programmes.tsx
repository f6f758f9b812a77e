import { useState } from 'react';
import { Text, View } from 'react-native';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { ChoiceTile, TileGrid } from '#/screen/Device/panel/kit/ChoiceTile';
import { RunBar } from '#/screen/Device/panel/kit/RunBar';
import { useCountdown } from '#/screen/Device/panel/kit/useCountdown';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

const programmes = ['Cotton', 'Delicates'];

/** What appliances' pages are made of: programmes, functions, the time left and the bar at the foot. */
export default function Programmes() {
  const styles = useStyles();
  const [chosen, choose] = useState('Cotton');
  const [runs, run] = useState(false);
  const [left, restart] = useCountdown(90, runs);
  return (
    <>
      <Sample name="ChoiceTile">
        <TileGrid name="Programme">
          {programmes.map((name) => (
            <ChoiceTile
              key={name}
              title={name}
              text="1 h 30 min"
              chosen={chosen === name}
              dimmed={runs && chosen !== name}
              action={chosen === name ? { label: 'Options', onPress: () => {} } : undefined}
              onPress={() => choose(name)}
            />
          ))}
          <ChoiceTile title="Grill" text="From above" icon="above_tube_fan_2" onPress={() => {}} />
          <ChoiceTile
            title="Quick cooling"
            text="Off"
            end={<ToggleSwitch small name="Quick cooling" value={false} onValueChange={() => {}} />}
          />
          <ChoiceTile wide marked title="Cold storage" value="4℃" icon="common_next" onPress={() => {}} />
        </TileGrid>
      </Sample>
      <Sample name="RunBar, useCountdown">
        <Text style={styles.left}>{left} s</Text>
        <View style={styles.bar}>
          <RunBar
            buttons={[
              { icon: runs ? 'kavra_pause' : 'kavra_running', label: runs ? 'Pause' : 'Start', lit: true, onPress: () => run(!runs) },
              { icon: 'kavra_fsr_stop', label: 'Cancel', dimmed: !runs, onPress: () => restart(90) },
            ]}
          />
        </View>
      </Sample>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  left: { textAlign: 'center', fontSize: size(50), fontVariant: ['tabular-nums'], color: theme.textDefault },
  bar: { alignSelf: 'stretch', marginTop: size(30) },
}));
