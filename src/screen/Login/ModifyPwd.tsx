import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { logOut } from '#/core/account/member';
import { ServiceApi } from '#/core/request/ServiceApi';
import { textNow, useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { addressOf, bindingFields, checkNewPassword } from './account';
import { AccountPage } from './AccountPage';
import { PasswordKind, useDraft, type Proof } from './draft';
import { Input } from './Input';
import { enter, failed, refuses, returnToLogin } from './signIn';

async function setByCode(password: string, proof: Proof, isNewAccount: boolean) {
  const fields = { password, ...addressOf(proof.name), code: proof.code };
  const reply = isNewAccount
    ? await ServiceApi.loginByCode({ ...fields, ...bindingFields(proof) }, { loading: true })
    : await ServiceApi.modifyPasswordByCode(fields, { loading: true });
  if (failed(reply)) return;
  toast(textNow(isNewAccount ? 'combined_register_successfully' : 'modify_success_tip'));
  await returnToLogin(reply.obj?.token);
}

async function setWhileSignedIn(password: string, leave: () => void) {
  const reply = await ServiceApi.modifyPasswordAtLogin({ password }, { loading: true });
  if (failed(reply)) return;
  toast(textNow('modify_success_tip'));
  if (!reply.obj?.token) return logOut();
  leave();
  await enter(reply.obj.token);
}

export default function ModifyPwd({ params }: { params: ParamsOf<'ModifyPwd'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const { proof } = useDraft();
  const againField = useRef<TextInput>(null);
  const [password, setPassword] = useState('');
  const [again, setAgain] = useState('');
  const kind = Number(params.type);
  const isSignedIn = kind === PasswordKind.signedIn;

  async function save() {
    if (refuses(checkNewPassword(password, again))) return;
    if (isSignedIn) await setWhileSignedIn(password, leave);
    else if (proof) await setByCode(password, proof, kind === PasswordKind.register);
    else toast(t('return_to_login'), 'top');
  }

  return (
    <AccountPage
      title={t(kind === PasswordKind.reset ? 'change_password_title' : 'set_password_title')}
      button={t('ok')}
      onSubmit={() => oneAtATime(save)}
    >
      <Input
        kind="newPassword"
        placeholder={t('please_enter_password')}
        text={password}
        setText={setPassword}
        enterKeyHint="next"
        onSubmitEditing={() => againField.current?.focus()}
      />
      <Input
        ref={againField}
        kind="newPassword"
        placeholder={t('please_enter_password_again')}
        text={again}
        setText={setAgain}
        wrong={password.startsWith(again) ? undefined : t('password_not_same')}
        enterKeyHint="done"
        onSubmitEditing={() => oneAtATime(save)}
      />
    </AccountPage>
  );
}
