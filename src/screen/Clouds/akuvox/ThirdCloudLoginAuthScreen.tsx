import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ClearableInput } from '#/common/input/ClearableInput';
import { toast } from '#/common/overlay/toast';
import { PageBody } from '#/common/page/PageBody';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles } from '#/theme/theme';

/** Links the intercom account. Its password is sent once and not stored. */
export default function ThirdCloudLoginAuthScreen() {
  const styles = useStyles();
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');

  const signIn = () =>
    oneAtATime(async () => {
      if (!(await isAccepted(ServiceApi.loginAuth({ account, password })))) return;
      toast(t('combined_auth_successfully'));
      leave();
    });

  return (
    <PageBody>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <ClearableInput
          verbatim
          inputMode="email"
          placeholder={t('combined_please_enter_email')}
          value={account}
          boxStyle={styles.field}
          onChangeText={setAccount}
        />
        <ClearableInput
          verbatim
          secureTextEntry
          placeholder={t('please_enter_password')}
          value={password}
          boxStyle={styles.field}
          onChangeText={setPassword}
          onSubmitEditing={signIn}
        />
        <Button label={t('login')} style={styles.button} onPress={signIn} />
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { paddingVertical: size(100), alignItems: 'center', gap: size(20) },
  field: {
    width: size(540),
    height: size(100),
    paddingHorizontal: size(30),
    borderRadius: size(24),
    backgroundColor: theme.inputBack,
    boxShadow: theme.cardShadow,
  },
  button: { width: size(540), marginTop: size(30) },
}));
