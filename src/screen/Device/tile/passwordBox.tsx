import { useState } from 'react';
import { Text, View } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { DialogButtons } from '#/common/overlay/DialogButtons';
import { DialogInput } from '#/common/overlay/DialogInput';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

type Attempt = (password: string) => Promise<boolean>;

export const showPasswordBox = (attempt: Attempt) => show((close) => <PasswordBox attempt={attempt} close={close} />, { slot: 'dialog' });

/** A refused password stays in the field, to be corrected. */
function PasswordBox({ attempt, close }: { attempt: Attempt; close: () => void }) {
  const t = useText();
  const styles = useStyles();
  const [password, setPassword] = useState('');
  const [state, setState] = useState<'typing' | 'sent' | 'refused'>('typing');
  const oneAtATime = useOneAtATime();
  const title = t('combined_please_enter_password');

  const submit = () =>
    oneAtATime(async () => {
      setState('sent');
      if (await attempt(password)) close();
      else setState('refused');
    });

  const answers = (
    <DialogButtons okText={t('ok1')} okStyle={[styles.ok, state === 'sent' && styles.waiting]} onOk={submit} onCancel={close} />
  );
  return (
    <Sheet position="centre" name={title} style={styles.box} footer={answers}>
      <View style={styles.body}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <DialogInput
          name={t('password')}
          value={password}
          refused={state === 'refused'}
          secureTextEntry
          keyboardType="number-pad"
          autoComplete="off"
          onChangeText={(next) => {
            setPassword(next);
            setState('typing');
          }}
          onSubmitEditing={submit}
        />
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { width: size(600) },
  body: { gap: size(30), padding: size(40) },
  title: { textAlign: 'center', fontSize: size(32), fontWeight: '500', color: theme.textDefault },
  ok: { color: theme.categoryRunOn },
  waiting: { opacity: 0.7 },
}));
