import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { LabeledInput } from '#/common/input/LabeledInput';
import { Sheet } from '#/common/overlay/Sheet';
import { asDialog, show } from '#/common/overlay/show';
import { toast } from '#/common/overlay/toast';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';

/** A terminal's own login, and where it is on the home network. */
export type TerminalLogin = { name: string; pwd: string; ip: string };

/** Lets the home's host reach a terminal. Resolves to true once the service has taken the login. */
export const connectTerminal = (deviceId: string, login: TerminalLogin) =>
  show<boolean>((close) => <Form deviceId={deviceId} login={login} onConnected={() => close(true)} />, asDialog).answer;

function Form({ deviceId, login, onConnected }: { deviceId: string; login: TerminalLogin; onConnected: () => void }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const [form, setForm] = useState(login);
  const field = (name: keyof TerminalLogin, label: string, placeholder: string) => ({
    label,
    placeholder,
    value: form[name],
    onChangeText: (text: string) => setForm((now) => ({ ...now, [name]: text })),
  });

  async function connect() {
    const { code, msg } = await ServiceApi.syncDeviceToHost({ deviceId, ...form }, { loading: true });
    if (code === '200') onConnected();
    else toast(msg || t('combined_sync_failed'));
  }

  return (
    <Sheet name={t('connect_device')} titled>
      <View style={styles.form}>
        <LabeledInput {...field('name', t('user_name'), t('enter_user_name'))} verbatim />
        <LabeledInput {...field('pwd', t('password'), t('please_enter_password'))} secureTextEntry />
        <LabeledInput {...field('ip', 'IP', `${t('please_enter')} IP`)} keyboardType="numbers-and-punctuation" />
      </View>
      <Button label={t('连接设备')} style={styles.button} onPress={() => oneAtATime(connect)} />
    </Sheet>
  );
}

const useStyles = makeStyles((_, size) => ({ form: { paddingLeft: size(40) }, button: { marginVertical: size(40) } }));
