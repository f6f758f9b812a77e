import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from './colors';

type Props = { of: 'devices' | 'scenes'; unfolded: boolean; onChange: (unfolded: boolean) => void };

/** Shows or collapses what the user has hidden. */
export function FoldButton({ of, unfolded, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <Press aria-expanded={unfolded} hitSlop={10} style={styles.button} onPress={() => onChange(!unfolded)}>
      <Text style={styles.text}>{t(unfolded ? `retract_hidden_${of}` : `expand_hidden_${of}`)}</Text>
    </Press>
  );
}

/** With its margins, in design units. */
export const FOLD_HEIGHT = 140;

const useStyles = makeStyles(colors, (theme, size) => ({
  button: {
    alignSelf: 'center',
    justifyContent: 'center',
    height: size(60),
    marginVertical: size((FOLD_HEIGHT - 60) / 2),
    paddingHorizontal: size(30),
    borderRadius: size(20),
    borderWidth: size(1),
    borderColor: theme.foldRim,
  },
  text: { fontSize: size(24), color: theme.title },
}));
