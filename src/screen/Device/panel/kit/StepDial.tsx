import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Dial } from '#/common/slider/Dial';
import type { SliderProps } from '#/common/slider/SliderControl';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { PageText, usePageInk } from './PageText';
import { Dimmed } from './PanelColumn';

type Props = SliderProps & {
  /** Above the number. Without it, the name. */
  heading?: string;
  /** The number's large part, and what follows it in small type: `['24', '.5℃']`. */
  text: readonly [large: string, small: string];
  /** Of the knob. */
  color: string;
  arcColor?: string;
  onStep: (direction: 1 | -1) => void;
  /** A line at the foot of the arc. */
  children?: ReactNode;
};

/** The dial of a panel, with its number between minus and plus. */
export function StepDial({ heading, text, onStep, children, ...dial }: Props) {
  const styles = useStyles();
  const { bgMode } = usePageDevice();
  const { disabled = false } = dial;
  return (
    <Dimmed when={disabled}>
      <Dial {...dial} onPicture={!!bgMode}>
        <PageText numberOfLines={2} style={styles.heading}>
          {heading ?? dial.name}
        </PageText>
        <View style={styles.stepper}>
          <StepButton direction={-1} disabled={disabled} onStep={onStep} />
          <PageText units={100} allowFontScaling={false} style={styles.number}>
            {text[0]}
            <Text style={styles.small}>{text[1]}</Text>
          </PageText>
          <StepButton direction={1} disabled={disabled} onStep={onStep} />
        </View>
      </Dial>
      <View style={styles.below}>{children}</View>
    </Dimmed>
  );
}

/** Minus or plus, directly on the page. */
export function StepButton({ direction, disabled, onStep }: { direction: 1 | -1; disabled?: boolean } & Pick<Props, 'onStep'>) {
  const { size } = useTheme();
  const t = useText();
  const ink = usePageInk();
  return (
    <Press
      aria-label={t(direction > 0 ? '自增' : '自减')}
      disabled={disabled}
      hitSlop={size(8)}
      activeOpacity={0.5}
      onPress={() => onStep(direction)}
    >
      <AppIcon name={direction > 0 ? 'aircon_temp_add' : 'aircon_temp_reduce'} size={size(72)} color={ink} />
    </Press>
  );
}

const useStyles = makeStyles((_, size) => ({
  heading: { maxWidth: size(300) },
  stepper: { width: size(400), marginTop: size(20), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  number: { fontWeight: '300' },
  small: { fontSize: size(50) },
  below: { minHeight: size(34), maxWidth: size(694) },
}));
