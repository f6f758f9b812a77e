import type { StyleProp, ViewStyle } from 'react-native';
import { ClearableInput } from '#/common/input/ClearableInput';
import { PlainInput, type PlainInputProps } from '#/common/input/PlainInput';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsVeryLow } from '#/theme/useScreenScale';

type Props = PlainInputProps & {
  name: string;
  value: string;
  onChangeText: (text: string) => void;
  /** Marks the text as not accepted. */
  refused?: boolean;
  boxStyle?: StyleProp<ViewStyle>;
};

/** Where a dialog's answer is typed. */
export function DialogInput({ name, refused = false, boxStyle, ...input }: Props) {
  const styles = useStyles();
  const { theme } = useTheme();
  const isVeryLow = useIsVeryLow();
  const both = {
    ...input,
    autoFocus: true,
    'aria-label': name,
    'aria-invalid': refused,
    placeholderTextColor: refused ? theme.refuseTextColor : theme.dialogInputPlaceHolder,
  };
  return input.multiline ? (
    <PlainInput {...both} style={[styles.box, styles.lines, isVeryLow && styles.fewLines]} />
  ) : (
    // The keyboard stays open, because the text may be refused.
    <ClearableInput {...both} returnKeyType="done" blurOnSubmit={false} boxStyle={[styles.box, boxStyle]} />
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { paddingHorizontal: size(30), borderRadius: size(20), backgroundColor: theme.dialogInputBg },
  lines: {
    height: size(320),
    paddingVertical: size(20),
    outlineWidth: 0,
    outlineStyle: 'solid',
    textAlignVertical: 'top',
    fontSize: size(28),
    color: theme.dialogTitleColor,
  },
  // What is left above the keyboard of a phone held sideways.
  fewLines: { height: size(150) },
}));
