import { Text, View } from 'react-native';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { FittingText } from '../display/FittingText';
import { Press } from './Press';

type Props = {
  label: string;
  /** What it acts on, for a screen reader. */
  of?: string;
  /** Filled in place of outlined, where it does what the row is there for. */
  filled?: boolean;
  /** Grey in place of mint. */
  quiet?: boolean;
  /** Never cuts its label: for a row that wraps. */
  long?: boolean;
  /** Without it the button is only drawn, and its row takes the tap. */
  onPress?: () => void;
};

/** A small button at the end of a row. */
export function RowButton({ label, of, filled = false, quiet = false, long = false, onPress }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const [box, text] = filled
    ? [
        [styles.filled, quiet && styles.quietFilled],
        [styles.filledLabel, quiet && styles.quietFilledLabel],
      ]
    : [quiet && styles.quiet, quiet && styles.quietLabel];
  const Label = filled ? Text : FittingText;
  const button = (
    <View style={[styles.button, box, long && styles.long]}>
      <Label style={[styles.label, text]}>{label}</Label>
    </View>
  );
  if (!onPress) return button;
  return (
    <Press aria-label={of ? `${label}: ${of}` : label} hitSlop={size(20)} onPress={() => onPress()}>
      {button}
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  button: {
    minWidth: size(120),
    maxWidth: size(300),
    paddingHorizontal: size(24),
    paddingVertical: size(10),
    justifyContent: 'center',
    borderRadius: size(20),
    borderWidth: size(2),
    borderColor: theme.logo,
  },
  label: { textAlign: 'center', fontSize: size(24), lineHeight: size(32), color: theme.musicTabSelectText },
  quiet: { borderColor: theme.btn3 },
  quietLabel: { color: theme.subTitleTextColor },
  filled: {
    maxWidth: size(200),
    minHeight: size(60),
    paddingHorizontal: size(14),
    borderColor: 'transparent',
    backgroundColor: theme.btnDefault,
  },
  filledLabel: { fontWeight: '600', color: theme.btnFontColor },
  quietFilled: { backgroundColor: theme.quietButton },
  quietFilledLabel: { fontWeight: '500', color: theme.quietLabel },
  long: { maxWidth: '100%' },
}));
