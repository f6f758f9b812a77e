import { useState } from 'react';
import { toast } from '#/common/ask/toast';
import { ClearableInput } from '#/common/input/ClearableInput';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles } from '#/theme/theme';

/** Edits one text for whoever opens it. */
export default function ModifyParamScreen({ params }: { params: ParamsOf<'ModifyParamScreen'> }) {
  const { title, placeholder, keyboardType, pwd, required = true, toastMsg, key, save } = params;
  const styles = useStyles();
  const t = useText();
  const leave = useLeave();
  const alone = useOneAtATime();
  const [text, setText] = useState(String(params.value ?? ''));

  async function submit() {
    if (required && !text) return toast(toastMsg ?? t('input_empty_error'), 'center');
    // A link can bring any text in its place.
    if (typeof save !== 'function') return;
    try {
      await save(text, key);
    } catch (reason) {
      if (typeof reason === 'string') toast(reason, 'center');
      return;
    }
    leave();
  }

  useHeader({ onRight: () => alone(submit) });
  return (
    <ClearableInput
      autoFocus
      aria-label={title ?? placeholder ?? t('please_enter')}
      placeholder={placeholder}
      keyboardType={keyboardType}
      secureTextEntry={Boolean(pwd)}
      enterKeyHint="done"
      value={text}
      onChangeText={setText}
      onSubmitEditing={() => alone(submit)}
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
