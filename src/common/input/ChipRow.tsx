import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { makeStyles } from '#/theme/theme';
import { Chip } from './Chip';
import type { ChipOption } from './ChipSection';

type Props = {
  name: string;
  options: readonly ChipOption[];
  chosen: string | undefined;
  /** For another one than the chosen. */
  onPress: (value: string) => void;
};

/** One choice of several, in a row of a page that scrolls sideways. */
export function ChipRow({ name, options, chosen, onPress }: Props) {
  const styles = useStyles();
  return (
    <HorizontalScroll
      role="radiogroup"
      aria-label={name}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {options.map(({ value, label }) => (
        <Chip key={value} single onPage label={label} on={value === chosen} onPress={() => value !== chosen && onPress(value)} />
      ))}
    </HorizontalScroll>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { paddingHorizontal: size(28), paddingVertical: size(11), gap: size(20) },
}));
