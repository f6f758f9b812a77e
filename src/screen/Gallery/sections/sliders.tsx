import { useState } from 'react';
import { Text, View } from 'react-native';
import { SliderCell } from '#/common/list/cells/SliderCell';
import { Pager } from '#/common/page/Pager';
import { ColorWheel } from '#/common/slider/ColorWheel';
import { Column } from '#/common/slider/Column';
import { Dial } from '#/common/slider/Dial';
import { Reading } from '#/common/slider/Reading';
import { SliderContainer } from '#/common/slider/SliderContainer';
import { TempRingSlider } from '#/common/slider/TempRingSlider';
import { TabBar } from '#/common/page/TabBar';
import { hsv2Hex } from '#/core/format/color';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { Sample } from '../Sample';

const degrees = { min: 16, max: 30, step: 0.5 };
const percent = { min: 0, max: 100, step: 1 };

export default function Sliders() {
  const styles = useStyles();
  const [warmth, setWarmth] = useState(24);
  const [sent, setSent] = useState<number[]>([]);
  function send(value: number) {
    setWarmth(value);
    setSent([...sent, value]);
  }
  const shared = { value: warmth, range: degrees, unit: '℃', onSend: send };
  return (
    <>
      <Sample name="SliderCell">
        <View>
          <SliderCell title="Temperature" {...shared} onPreview={setWarmth} />
          <SliderCell title="Locked" {...shared} disabled />
        </View>
        <Text style={styles.sent}>Sent: {sent.join(', ') || 'nothing'}</Text>
      </Sample>
      <Sample name="SliderContainer">
        <View style={styles.inset}>
          <SliderContainer name="Water" {...shared} showInPage showPopup />
        </View>
      </Sample>
      <Sample name="TabBar, Pager: Dial, Column, ColorWheel, TempRingSlider">
        <Pages />
      </Sample>
    </>
  );
}

function Pages() {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const [index, setIndex] = useState(0);
  const [warmth, setWarmth] = useState(22.5);
  const [level, setLevel] = useState(60);
  const [color, setColor] = useState({ h: 30, s: 62, v: 100 });
  const [kelvin, setKelvin] = useState(4000);
  const pages = [
    <Dial key="dial" name="Dial" color={theme.heat} value={warmth} range={degrees} unit="℃" onPreview={setWarmth} onSend={setWarmth}>
      <Reading value={warmth} unit="℃" />
    </Dial>,
    <Column key="column" name="Column" color={hsv2Hex(color)} value={level} range={percent} unit="%" onSend={setLevel} />,
    <ColorWheel key="wheel" name="Wheel" {...color} onSend={setColor} />,
    <TempRingSlider key="ring" name="Ring" value={kelvin} onSend={setKelvin} />,
  ];
  return (
    <View style={styles.pages}>
      <TabBar names={['Dial', 'Column', 'Wheel', 'Ring']} index={index} onIndex={setIndex} />
      <Pager count={pages.length} index={index} onIndex={setIndex} page={(each) => <View style={styles.page}>{pages[each]}</View>} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  inset: { marginHorizontal: size(28) },
  sent: { marginHorizontal: size(58), fontSize: size(24), color: theme.listTextSub },
  pages: { height: size(740) },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
