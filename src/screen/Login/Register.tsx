import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { addressOf, bindingFields } from './account';
import { CodePage } from './CodePage';
import { askForPassword, useDraft, type Proof } from './draft';
import { failed, returnToLogin } from './signIn';

export default function Register() {
  const t = useText();
  const { binding = {} } = useDraft();

  async function goOn({ name, code }: Proof, exists: boolean) {
    if (!exists) return askForPassword('register', { name, code, ...binding });
    const reply = await ServiceApi.loginByCode({ ...addressOf(name), code, ...bindingFields(binding) }, { loading: true });
    if (!failed(reply)) await returnToLogin(reply.obj?.token);
  }

  return <CodePage title={t(binding.bindTag ? 'combined_bind_account' : 'combined_register')} purpose="register" onProven={goOn} />;
}
