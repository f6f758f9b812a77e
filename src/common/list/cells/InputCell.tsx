import { PlainInput } from '#/common/input/PlainInput';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Cell, type CellProps } from './Cell';

type Props = CellProps & { placeholder?: string; value: string; onChange: (text: string) => void; disabled?: boolean; maxLength?: number };

/** A text of a few lines. The return key ends it. */
export function InputCell({ placeholder, value, onChange, disabled = false, maxLength, ...cell }: Props) {
  const styles = useStyles();
  const t = useText();
  const hint = placeholder ?? t('please_enter');
  return (
    <Cell {...cell}>
      <PlainInput
        multiline
        // The browser knows only the older of the two.
        blurOnSubmit
        submitBehavior="blurAndSubmit"
        enterKeyHint="done"
        aria-label={cell.title ?? hint}
        placeholder={hint}
        readOnly={disabled}
        maxLength={maxLength}
        value={value}
        onChangeText={onChange}
        style={[styles.field, !cell.title && styles.alone]}
      />
    </Cell>
  );
}

const useStyles = makeStyles((theme, size) => ({
  field: {
    height: size(230),
    padding: 0,
    textAlignVertical: 'top',
    outlineWidth: 0,
    outlineStyle: 'solid',
    fontSize: size(28),
    color: theme.inputText,
  },
  alone: { height: size(320), paddingTop: size(30) },
}));
