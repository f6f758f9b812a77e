import { useState, type ReactNode } from 'react';
import { Text, View, type KeyboardTypeOptions } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { typedOn } from '#/platform/keyboard';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsVeryLow } from '#/theme/useScreenScale';
import { DialogInput } from './DialogInput';
import { DialogToolbar } from './DialogToolbar';
import { Sheet } from './Sheet';
import { show } from './show';

export type TextQuestion = {
  title?: string;
  value?: string;
  placeholder?: string;
  okText?: string;
  cancelText?: string;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  moreLines?: boolean;
  /** For a code or an address, which no keyboard may correct. */
  verbatim?: boolean;
  /** A text of spaces alone isn't accepted. */
  required?: boolean;
  /** Checks the text on OK. If it returns false the question stays open, and the caller tells the user why. */
  accepts?: (text: string) => boolean;
  /** Another way to answer, such as scanning a code. It stands under the buttons, or with `customAddress` under the field. */
  customComponent?: (cancel: () => void) => ReactNode;
  customAddress?: boolean;
  /** A tap beside it cancels. */
  closeOnBackdrop?: boolean;
};

/**
 * Asks for a text in a sheet at the bottom. Gives the text as typed, or undefined. By default a tap beside the sheet does nothing, so that
 * no text is lost.
 */
export const askText = (question: TextQuestion) =>
  show<string>((close) => <TextSheet {...question} onAnswer={close} />, { slot: 'dialog', leave: 0 }).answer;

type Props = TextQuestion & { onAnswer: (text?: string) => void };

function TextSheet({ title, required, accepts, customComponent, customAddress, closeOnBackdrop = false, onAnswer, ...rest }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const [text, setText] = useState(rest.value ?? '');
  const [refused, setRefused] = useState(false);
  // On a phone held sideways the keyboard leaves room for little more than the field.
  const isVeryLow = useIsVeryLow();
  const placeholder = rest.placeholder ?? t('please_enter_content');
  const cancel = () => onAnswer();
  const custom = customComponent?.(cancel);

  function submit() {
    const typed = typedOn(rest.keyboardType, text);
    if ((required && typed.trim() === '') || accepts?.(typed) === false) setRefused(true);
    else onAnswer(typed);
  }

  const bar = isVeryLow ? (
    <DialogToolbar title={title} okText={rest.okText} cancelText={rest.cancelText} onOk={submit} onCancel={cancel} />
  ) : null;
  const footer = isVeryLow ? null : (
    <>
      <PopupFooter
        type="double"
        okText={rest.okText ?? t('ok')}
        cancelText={rest.cancelText}
        okPress={submit}
        cancelPress={cancel}
        style={styles.buttons}
      />
      {customAddress ? null : custom}
    </>
  );
  return (
    <Sheet name={title || placeholder} closeOnBackdrop={closeOnBackdrop} header={bar} footer={footer} style={styles.sheet}>
      {isVeryLow ? null : (
        <View style={styles.head}>
          {title ? (
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
          ) : null}
          {/* A second way to cancel, within the thumb's reach. Keys and screen readers have the Cancel button. */}
          <Press aria-hidden tabIndex={-1} hitSlop={size(24)} onPress={cancel}>
            <AppIcon name="common_del" size={size(40)} color={theme.text9} />
          </Press>
        </View>
      )}
      <View style={[styles.body, isVeryLow && styles.lowBody]}>
        <DialogInput
          name={title || placeholder}
          value={text}
          placeholder={placeholder}
          refused={refused}
          multiline={rest.moreLines}
          verbatim={rest.verbatim}
          keyboardType={rest.keyboardType}
          maxLength={rest.maxLength}
          onChangeText={(next) => {
            setText(next);
            setRefused(false);
          }}
          onSubmitEditing={rest.moreLines ? undefined : submit}
        />
        {customAddress || isVeryLow ? custom : null}
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  sheet: { borderTopLeftRadius: size(48), borderTopRightRadius: size(48) },
  head: { flexDirection: 'row', justifyContent: 'flex-end', gap: size(20), paddingTop: size(40), paddingHorizontal: size(30) },
  title: { flex: 1, fontSize: size(30), fontWeight: '500', color: theme.dialogTitleColor },
  buttons: { paddingBottom: size(40) },
  body: { paddingTop: size(45), paddingBottom: size(20), paddingHorizontal: size(30) },
  lowBody: { paddingTop: size(20) },
}));
