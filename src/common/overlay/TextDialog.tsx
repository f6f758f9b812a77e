import { useState } from 'react';
import { Text, View, type KeyboardTypeOptions } from 'react-native';
import { textNow, useText } from '#/locales/text';
import { signedNumberKeyboard, typedOn } from '#/platform/keyboard';
import { makeStyles } from '#/theme/theme';
import { useIsVeryLow } from '#/theme/useScreenScale';
import { colors } from '../colors';
import { DialogButtons } from './DialogButtons';
import { DialogInput } from './DialogInput';
import { Sheet } from './Sheet';
import { show } from './show';
import { toast } from './toast';

type Question = { title?: string; value?: string; placeholder?: string };

/**
 * Asks for a text in the middle of the screen. The usual way is `askText`, which asks from below.
 * While `accepts` returns false the box stays open, and the caller tells the user why.
 */
export const askTextInDialog = ({ accepts, ...question }: Question & { accepts: (text: string) => boolean }) =>
  show<string>((close) => <TextDialog {...question} onOk={(text) => accepts(text) && close(text)} onCancel={() => close()} />).answer;

/** Asks for a number, above whatever is open. Any number is accepted: the caller brings it into its range. */
export const askNumberInDialog = (title: string | undefined, value: string) =>
  show<number>((close) => <NumberDialog title={title} start={value} onAnswer={close} />).answer;

export function NumberDialog({ title, start, onAnswer }: { title?: string; start: string; onAnswer: (value?: number) => void }) {
  const t = useText();
  function check(text: string) {
    const number = Number(typedOn(signedNumberKeyboard, text));
    if (text.trim() === '') toast(textNow('input_empty_error'), 'center');
    else if (!Number.isFinite(number)) toast(textNow('combined_please_enter_number'), 'center');
    else onAnswer(number);
  }
  return (
    <TextDialog
      title={title}
      value={start}
      placeholder={t('please_enter')}
      keyboardType={signedNumberKeyboard}
      selected
      onOk={check}
      onCancel={() => onAnswer()}
    />
  );
}

type Props = Question & {
  keyboardType?: KeyboardTypeOptions;
  /** What is typed takes the place of the old text. */
  selected?: boolean;
  onOk: (text: string) => void;
  onCancel: () => void;
};

function TextDialog({ title, value = '', placeholder, keyboardType, selected, onOk, onCancel }: Props) {
  const styles = useStyles();
  const t = useText();
  const [text, setText] = useState(value);
  // On a phone held sideways, whose keyboard leaves room for little more than the field.
  const isVeryLow = useIsVeryLow();
  const hint = placeholder ?? t('please_enter_name');
  return (
    <Sheet
      position="centre"
      name={title || hint}
      maskStyle={styles.mask}
      style={styles.box}
      footer={<DialogButtons okText={t('ok1')} onOk={() => onOk(text)} onCancel={onCancel} />}
    >
      <View style={[styles.body, isVeryLow && styles.lowBody]}>
        {title ? (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        ) : null}
        <DialogInput
          name={title || hint}
          value={text}
          boxStyle={styles.field}
          placeholder={hint}
          keyboardType={keyboardType}
          selectTextOnFocus={selected}
          onChangeText={setText}
          onSubmitEditing={() => onOk(text)}
        />
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  mask: { backgroundColor: theme.inputMask },
  box: { width: size(600), borderRadius: size(20), backgroundColor: theme.fieldBox },
  field: { backgroundColor: theme.fieldInBox },
  body: { minHeight: size(240), padding: size(30), gap: size(36), justifyContent: 'center' },
  lowBody: { minHeight: 0, paddingVertical: size(20), gap: size(16) },
  title: { textAlign: 'center', fontSize: size(30), color: theme.textDefault },
}));
