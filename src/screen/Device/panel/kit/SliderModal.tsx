import { View } from 'react-native';
import { IconSlider, type Ends } from '#/common/slide/IconSlider';
import { Reading } from '#/common/slide/Reading';
import { SliderContainer } from '#/common/slide/SliderContainer';
import { wholeUnlessStepped } from '#/common/slide/range';
import { makeStyles, Theme, useLook } from '#/theme/theme';
import { PanelSheet, type Opened, type Tint } from './PanelSheet';
import { useFunSlider } from './useFunSlider';

type Props = Opened & Ends & { funNo: string; text: string; unit?: string };

/** A sheet with a number and the slider that sets it. The device's other views follow the drag. */
export function CommonSliderModal({ visible, onClose, funNo, text, tint, ...rest }: Props & { tint?: Tint }) {
  const styles = useStyles();
  const { scheme } = useLook();
  const slider = useFunSlider(funNo);
  return (
    <PanelSheet name={text} visible={visible} onClose={onClose} tint={tint} style={styles.raised}>
      <Theme scheme={tint ? 'dark' : scheme}>
        <View style={styles.body}>
          <Reading heading={text} value={wholeUnlessStepped(slider.value, slider.range)} unit={rest.unit} />
          <IconSlider name={text} {...slider} {...rest} />
        </View>
      </Theme>
    </PanelSheet>
  );
}

/** A sheet with minus, plus and a slider for one function. */
export function SliderModal({ visible, onClose, funNo, text, ...rest }: Props) {
  const styles = useStyles();
  const { range, value, onSend } = useFunSlider(funNo, { min: 2, max: 8 });
  return (
    <PanelSheet name={text} visible={visible} onClose={onClose}>
      <View style={styles.body}>
        <SliderContainer name={text} titled range={range} value={value} onSend={onSend} {...rest} />
      </View>
    </PanelSheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  raised: { backgroundColor: theme.popStartBgColor },
  body: { paddingTop: size(40), paddingBottom: size(30), paddingHorizontal: size(30), gap: size(20) },
}));
