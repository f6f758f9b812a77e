import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { makeStyles, useLook } from '#/theme/theme';

type Props = {
  label: string;
  /** What it acts on, for a screen reader. */
  of?: string;
  /** Grey in place of mint. */
  quiet?: boolean;
  /** Never cuts its label: for a row that wraps. */
  long?: boolean;
  /** Without it the button is only drawn, and its row takes the tap. */
  onPress?: () => void;
};

/** A small outlined button at the end of a row. */
export function RowButton({ label, of, quiet, long, onPress }: Props) {
  const styles = useStyles();
  const { size } = useLook();
  const text = (
    <Text numberOfLines={1} style={[styles.button, quiet && styles.quiet, long && styles.long]}>
      {label}
    </Text>
  );
  if (!onPress) return text;
  return (
    <Press aria-label={of ? `${label}: ${of}` : label} hitSlop={size(20)} onPress={() => onPress()}>
      {text}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  button: {
    minWidth: size(120),
    maxWidth: size(300),
    paddingHorizontal: size(24),
    paddingVertical: size(10),
    borderRadius: size(20),
    borderWidth: size(2),
    borderColor: theme.logo,
    textAlign: 'center',
    fontSize: size(24),
    lineHeight: size(32),
    color: theme.musicTabSelectText,
  },
  long: { maxWidth: '100%' },
  quiet: { borderColor: theme.text9, color: theme.subTitleTextColor },
}));
