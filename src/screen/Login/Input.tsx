import { useState, type ReactNode, type Ref } from 'react';
import { Text, View, type TextInput } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { PlainInput, type PlainInputProps } from '#/common/input/PlainInput';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { fieldKinds } from './fieldKinds';

const pictures = { account: 'login/phone', code: 'login/code', newPassword: 'login/password' } as const;

type Props = Pick<PlainInputProps, 'enterKeyHint' | 'onSubmitEditing'> & {
  ref?: Ref<TextInput>;
  kind: keyof typeof pictures;
  placeholder: string;
  text: string;
  setText: (text: string) => void;
  /** Why the text won't do. */
  wrong?: string;
  /** Stands at the end of the line. */
  action?: ReactNode;
};

/** A field on a line. */
export function Input({ kind, placeholder, text, setText, wrong, action, ...rest }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const [focused, setFocused] = useState(false);
  const [revealed, setRevealed] = useState(false);
  const isSecret = kind === 'newPassword';

  return (
    <View style={styles.field}>
      <View style={styles.row}>
        <CommonImage name={pictures[kind]} style={styles.picture} />
        <PlainInput
          {...fieldKinds[kind]}
          {...rest}
          aria-label={placeholder}
          placeholder={placeholder}
          secureTextEntry={isSecret && !revealed}
          value={text}
          onChangeText={setText}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={styles.text}
        />
        {text ? (
          <Press aria-label={t('clear')} style={styles.key} onPress={() => setText('')}>
            <CommonImage name="common/clear" style={styles.clear} />
          </Press>
        ) : null}
        {isSecret ? (
          <Press
            role="switch"
            aria-checked={revealed}
            aria-label={t('show_password')}
            style={styles.key}
            onPress={() => setRevealed(!revealed)}
          >
            <AppIcon name={revealed ? 'password_show' : 'password_hide'} size={size(40)} color={theme.inputIcon} />
          </Press>
        ) : null}
        {action}
      </View>
      <View style={[styles.line, focused && styles.typing, wrong !== undefined && styles.wrong]} />
      <Text aria-live="polite" style={styles.reason}>
        {wrong}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  field: { minHeight: size(156) },
  row: { height: size(86), marginBottom: size(34), flexDirection: 'row', alignItems: 'center' },
  picture: { width: size(52), height: size(52), marginRight: size(19) },
  text: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    outlineWidth: 0,
    outlineStyle: 'solid',
    fontSize: size(30),
    color: theme.textDefault,
  },
  key: { width: size(88), height: size(88), marginRight: -size(22), alignItems: 'center', justifyContent: 'center' },
  clear: { width: size(40), height: size(40) },
  line: { height: size(1), backgroundColor: theme.listLine },
  typing: { height: size(2), backgroundColor: theme.logo },
  wrong: { height: size(2), backgroundColor: theme.refuseTextColor },
  reason: { marginTop: size(4), fontSize: size(22), lineHeight: size(26), color: theme.refuseTextColor },
}));
