import { useEffect, useEffectEvent, useState, type Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useText } from '#/locales/text';
import { passwordKeyboard, plainDigits } from '#/platform/keyboard';
import { useTheme } from '#/theme/theme';

export type PlainInputProps = Omit<TextInputProps, 'onSubmitEditing'> & {
  ref?: Ref<TextInput>;
  /** For an account, a code or an address: the keyboard corrects nothing, and begins with no capital. A hidden text is such anyway. */
  verbatim?: boolean;
  onSubmitEditing?: () => void;
};

/** React Native's text field with this app's colours, and with what phones' keyboards need to know. */
export function PlainInput({ verbatim, maxLength, onChangeText, onSubmitEditing, ...rest }: PlainInputProps) {
  const { theme, scheme } = useTheme();
  const t = useText();
  const returnKey = rest.enterKeyHint ?? rest.returnKeyType;
  const asTyped = verbatim || rest.secureTextEntry ? ({ autoCapitalize: 'none', autoCorrect: false } as const) : undefined;
  const hasNumberKeys = /^(num|tel|phone|decimal)/.test(rest.inputMode ?? rest.keyboardType ?? '');

  // The return key may bring a last correction with it. So `onSubmitEditing` is called once that has been rendered: before, its owner would
  // read the older text.
  const [submissions, setSubmissions] = useState(0);
  const submit = useEffectEvent(() => onSubmitEditing?.());
  useEffect(() => {
    if (submissions > 0) submit();
  }, [submissions]);

  return (
    <TextInput
      placeholderTextColor={theme.inputPlaceHolder}
      selectionColor={theme.logo}
      keyboardAppearance={scheme}
      // On the way to the next field the keyboard stays.
      blurOnSubmit={returnKey === 'next' ? false : undefined}
      // An iPhone puts the return key above its number keys, and names it in English. It makes each field from one that has closed, and sets
      // only what differs: where a name was taken away a key without a word remains, and a field of several lines hands no name on.
      inputAccessoryViewButtonLabel={rest.multiline ? undefined : t('ok')}
      // On a phone held sideways Android would cover the app with a field of its own.
      disableFullscreenUI
      // An older text may be longer. An iPhone wouldn't let it be shortened, and Android would cut it off unasked.
      maxLength={maxLength && Math.max(maxLength, rest.value?.length ?? 0)}
      onChangeText={onChangeText && hasNumberKeys ? (text) => onChangeText(plainDigits(text)) : onChangeText}
      onSubmitEditing={onSubmitEditing && (() => setSubmissions((count) => count + 1))}
      {...asTyped}
      {...rest}
      keyboardType={rest.keyboardType ?? (rest.secureTextEntry ? passwordKeyboard : undefined)}
    />
  );
}
