import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { IconSlider, type Ends } from '#/common/slider/IconSlider';
import { Reading } from '#/common/slider/Reading';
import { SliderContainer } from '#/common/slider/SliderContainer';
import { wholeUnlessStepped, type Range } from '#/common/slider/range';
import type { FunKey } from '#/service/funKey';
import { makeStyles, ThemeProvider, useTheme } from '#/theme/theme';
import { PanelSheet, type Opened, type Tint } from './PanelSheet';
import { useFunSlider } from './useFunSlider';

type Props = Opened & Ends & { funNo: FunKey; text: string; unit?: string };

/** A sheet with a number and the slider that sets it. The device's other views follow the drag. */
export function CommonSliderModal({ visible, onClose, funNo, text, tint, ...rest }: Props & { tint?: Tint }) {
  const styles = useStyles();
  const { scheme } = useTheme();
  const slider = useFunSlider(funNo);
  return (
    <PanelSheet name={text} visible={visible} onClose={onClose} tint={tint} style={styles.raised}>
      <ThemeProvider scheme={tint ? 'dark' : scheme}>
        <View style={styles.body}>
          <Reading heading={text} value={wholeUnlessStepped(slider.value, slider.range)} unit={rest.unit} />
          <IconSlider name={text} {...slider} {...rest} />
        </View>
      </ThemeProvider>
    </PanelSheet>
  );
}

type StepperProps = Opened &
  ComponentProps<typeof SliderContainer> & {
    tint?: Tint;
    /** A thin mask lies over the page, or none at all, in place of the usual one. */
    veiled?: boolean;
    clear?: boolean;
    /** Further rows below the slider. */
    children?: ReactNode;
  };

/** The stepper sheet: minus, a value, plus and a slider. `useFunSlider` binds it to a function. */
export function StepperSheet({ visible, onClose, tint, veiled, clear, children, ...stepper }: StepperProps) {
  const styles = useStyles();
  const { scheme } = useTheme();
  return (
    <PanelSheet name={stepper.name} visible={visible} onClose={onClose} tint={tint} veiled={veiled} clear={clear}>
      <ThemeProvider scheme={tint ? 'dark' : scheme}>
        <View style={styles.body}>
          <SliderContainer {...stepper} />
        </View>
      </ThemeProvider>
      {children}
    </PanelSheet>
  );
}

/** A titled stepper sheet for one function. The device's other views don't follow the drag. */
export function SliderModal({
  funNo,
  text,
  usual = { min: 2, max: 8 },
  ...rest
}: Props & { /** For a device that doesn't say its range. */ usual?: Partial<Range> }) {
  const { range, value, onSend } = useFunSlider(funNo, usual);
  return <StepperSheet name={text} titled range={range} value={value} onSend={onSend} {...rest} />;
}

const useStyles = makeStyles((theme, size) => ({
  raised: { backgroundColor: theme.popStartBgColor },
  body: { paddingTop: size(40), paddingBottom: size(30), paddingHorizontal: size(30), gap: size(20) },
}));
