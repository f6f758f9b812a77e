import { useState } from 'react';
import { ClearableInput } from '#/common/input/ClearableInput';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { typedOn } from '#/platform/keyboard';
import { makeStyles } from '#/theme/theme';

/** Edits one text for whoever opens it. */
export default function ModifyParamScreen({ params }: { params: ParamsOf<'ModifyParamScreen'> }) {
  const { title, placeholder, keyboardType, pwd, verbatim, required = true, toastMsg } = params;
  const styles = useStyles();
  const t = useText();
  const answer = useAnswer<'ModifyParamScreen'>();
  const [text, setText] = useState(String(params.value ?? ''));

  function submit() {
    if (required && !text) toast(toastMsg ?? t('input_empty_error'), 'center');
    else void answer(typedOn(keyboardType, text));
  }

  useHeader({ onRight: submit });
  return (
    <ClearableInput
      autoFocus
      aria-label={title ?? placeholder ?? t('please_enter')}
      placeholder={placeholder}
      keyboardType={keyboardType}
      secureTextEntry={Boolean(pwd)}
      verbatim={verbatim}
      enterKeyHint="done"
      value={text}
      onChangeText={setText}
      onSubmitEditing={submit}
      boxStyle={styles.field}
    />
  );
}

const useStyles = makeStyles((theme, size) => ({
  field: {
    height: size(100),
    marginTop: size(20),
    marginHorizontal: size(28),
    paddingHorizontal: size(30),
    borderRadius: size(24),
    backgroundColor: theme.inputBack,
    boxShadow: theme.cardShadow,
  },
}));
