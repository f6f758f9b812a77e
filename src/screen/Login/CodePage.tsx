import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { addressOf, checkCode, checkName } from './account';
import { AccountPage } from './AccountPage';
import { Agreement } from './Agreement';
import { CodeButton } from './CodeButton';
import type { Proof } from './draft';
import { Input } from './Input';
import { failed, refuses } from './signIn';

/** The service numbers its reasons for sending a code and for proving it differently. */
const purposes = { register: { send: 3, prove: 1 }, reset: { send: 2, prove: 3 } };

type Props = {
  title: string;
  purpose: keyof typeof purposes;
  /** `exists`: the service said of this name that it has an account. */
  onProven: (proof: Proof, exists: boolean) => Promise<void> | void;
};

/** Proves that a phone number or an e-mail address is the user's own. */
export function CodePage({ title, purpose, onProven }: Props) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const codeField = useRef<TextInput>(null);
  const [typedName, setTypedName] = useState('');
  const [code, setCode] = useState('');
  const [agreed, setAgreed] = useState(false);
  const [existingName, setExistingName] = useState<string>();
  const name = typedName.trim();
  const needsAgreement = purpose === 'register';

  async function sendCode() {
    if (refuses(checkName(name))) return false;
    const reply = await ServiceApi.sendVerifyCode({ ...addressOf(name), type: purposes[purpose].send }, { loading: true });
    if (failed(reply)) return false;
    const tag = reply.obj?.accountTag;
    if (tag !== undefined) setExistingName(tag === 1 ? name : undefined);
    codeField.current?.focus();
    return true;
  }

  async function prove() {
    if (refuses(checkName(name) ?? checkCode(code) ?? (needsAgreement && !agreed ? 'login_tip' : undefined))) return;
    if (failed(await ServiceApi.verifyCode({ ...addressOf(name), code, type: purposes[purpose].prove }, { loading: true }))) return;
    await onProven({ name, code }, name === existingName);
  }

  return (
    <AccountPage title={title} button={t('next_step')} onSubmit={() => oneAtATime(prove)}>
      <Input
        kind="account"
        placeholder={t('combined_phone_number_email')}
        text={typedName}
        setText={setTypedName}
        enterKeyHint="next"
        onSubmitEditing={() => codeField.current?.focus()}
      />
      <Input
        ref={codeField}
        kind="code"
        placeholder={t('combined_code')}
        text={code}
        setText={setCode}
        enterKeyHint="go"
        onSubmitEditing={() => oneAtATime(prove)}
        action={<CodeButton send={sendCode} />}
      />
      {needsAgreement ? <Agreement form="register" agreed={agreed} onChange={setAgreed} /> : null}
    </AccountPage>
  );
}
