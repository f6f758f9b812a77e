import { useText } from '#/locales/text';
import { CodePage } from './CodePage';
import { askForPassword } from './draft';

export default function ForgetPwd() {
  const t = useText();
  return <CodePage title={t('forgot_password')} purpose="reset" onProven={(proof) => askForPassword('reset', proof)} />;
}
