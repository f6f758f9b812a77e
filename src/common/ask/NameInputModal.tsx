import { useState } from 'react';
import { Text, View, type KeyboardTypeOptions } from 'react-native';
import { textNow, useText } from '#/locales/text';
import { signedNumberKeyboard, typedOn } from '#/platform/keyboard';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { Answers } from './Answers';
import { Field } from './Field';
import { Floating } from './Floating';
import { Sheet } from './Sheet';
import { show } from './show';
import { toast } from './toast';

type Props = {
  title?: string;
  value: string;
  placeholder?: string;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  changeValue: (text: string) => void;
  confirm: () => void;
  close: () => void;
};

/** One field in the middle of the screen. Its owner checks the text and closes the box. */
export const NameInputModal = ({ visible, ...box }: Props & { visible: boolean }) =>
  visible ? (
    <Floating onClose={box.close}>
      <FieldBox {...box} />
    </Floating>
  ) : null;

/** Asks for a number, above whatever is open. Any number is accepted: the caller brings it into its range. */
export const typeNumber = (title: string | undefined, value: string) =>
  show<number>((close) => <NumberBox title={title} start={value} onAnswer={close} />).answer;

export function NumberBox({ title, start, onAnswer }: { title?: string; start: string; onAnswer: (value?: number) => void }) {
  const t = useText();
  const [text, setText] = useState(start);
  function check() {
    const number = Number(typedOn(signedNumberKeyboard, text));
    if (text.trim() === '') toast(textNow('input_empty_error'), 'center');
    else if (!Number.isFinite(number)) toast(textNow('combined_please_enter_number'), 'center');
    else onAnswer(number);
  }
  return (
    <FieldBox
      title={title}
      value={text}
      placeholder={t('please_enter')}
      keyboardType={signedNumberKeyboard}
      selected
      changeValue={setText}
      confirm={check}
      close={() => onAnswer()}
    />
  );
}

function FieldBox({ title, placeholder, selected, changeValue, confirm, close, ...input }: Props & { selected?: boolean }) {
  const styles = useStyles();
  const t = useText();
  const hint = placeholder ?? t('please_enter_name');
  return (
    <Sheet
      place="centre"
      name={title || hint}
      maskStyle={styles.mask}
      style={styles.box}
      footer={<Answers okText={t('ok1')} onOk={confirm} onCancel={close} />}
    >
      <View style={styles.body}>
        {title ? (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        ) : null}
        <Field
          {...input}
          name={title || hint}
          boxStyle={styles.field}
          placeholder={hint}
          selectTextOnFocus={selected}
          onChangeText={changeValue}
          onSubmitEditing={() => confirm()}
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
  title: { textAlign: 'center', fontSize: size(30), color: theme.textDefault },
}));
