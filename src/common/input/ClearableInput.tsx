import { useLayoutEffect, useRef, type ReactNode } from 'react';
import { View, type StyleProp, type TextInput, type ViewStyle } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { CommonImage } from '../display/CommonImage';
import { Press } from '../button/Press';
import { PlainInput, type PlainInputProps } from './PlainInput';

type Props = Omit<PlainInputProps, 'ref'> & {
  value: string;
  onChangeText: (text: string) => void;
  /** After the clear button has emptied the text. */
  onClear?: () => void;
  /** Stands before the text: a glyph, a label. */
  before?: ReactNode;
  /** Style of the box; `style` is that of the text. */
  boxStyle?: StyleProp<ViewStyle>;
};

/** One line of text, with a button that empties it. Without an `aria-label` its hint names it. */
export function ClearableInput({ onClear, before, boxStyle, style, ...input }: Props) {
  const styles = useStyles();
  const t = useText();
  const field = useRef<TextInput>(null);
  const { autoFocus, selectTextOnFocus } = input;

  // An iPhone selects the text only when it is told to focus the field, which `autoFocus` doesn't do.
  useLayoutEffect(() => {
    if (autoFocus && selectTextOnFocus) field.current?.focus();
  }, [autoFocus, selectTextOnFocus]);

  function clear() {
    input.onChangeText('');
    onClear?.();
    // The button disappears with the text. The field gets the focus, because whoever clears it wants to type.
    field.current?.focus();
  }

  return (
    <View style={[styles.box, boxStyle]}>
      {before}
      <PlainInput ref={field} aria-label={input.placeholder} {...input} style={[styles.text, style]} />
      {input.value && input.editable !== false ? (
        <Press aria-label={t('clear')} style={styles.key} onPress={clear}>
          <CommonImage name="common/clear" style={styles.clear} />
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { minHeight: size(80), flexDirection: 'row', alignItems: 'center' },
  text: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    outlineWidth: 0,
    outlineStyle: 'solid',
    fontSize: size(28),
    color: theme.inputText,
  },
  key: { width: size(88), alignSelf: 'stretch', marginRight: -size(24), alignItems: 'center', justifyContent: 'center' },
  clear: { width: size(40), height: size(40) },
}));
