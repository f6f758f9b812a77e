import { useState } from 'react';
import { View } from 'react-native';
import { TabBar } from '#/common/page/TabBar';
import { backgroundOf } from '#/screen/Device/page/GifConfig';
import { PageBackground } from '#/screen/Device/page/PageBackground';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

const names = ['cold', 'hot', 'arefaction', 'wind', 'freshair', 'auto', 'kavra_fan', 'humidifier', 'heater', 'kavra_fridge'];

/** What a panel can put behind its page. */
export default function Backgrounds() {
  const styles = useStyles();
  const [index, setIndex] = useState(0);
  return (
    <Sample name="PageBackground">
      <View style={styles.page}>
        <PageBackground entry={backgroundOf(names[index]!)} shown />
        <TabBar onColour names={names} index={index} onIndex={setIndex} />
      </View>
    </Sample>
  );
}

const useStyles = makeStyles((_, size) => ({ page: { height: size(1400) } }));
