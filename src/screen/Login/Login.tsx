import { useRef, useState } from 'react';
import { StyleSheet, Text, View, type TextInput } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { PlainInput } from '#/common/input/PlainInput';
import { confirm } from '#/common/overlay/confirm';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { WhiteStatusBar } from '#/navigation/WhiteStatusBar';
import { makeStyles, ThemeProvider } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { checkSignIn } from './account';
import { Agreement } from './Agreement';
import { colors } from './colors';
import { fieldKinds } from './fieldKinds';
import { Form, useIsTight } from './Form';
import { OtherWays } from './OtherWays';
import { refuses, signInByPassword } from './signIn';

const SLOGAN = 'A light left on for you';

/** Dark in both themes, because the picture behind it shows an evening. */
export default function Login() {
  return (
    <ThemeProvider scheme="dark">
      <WhiteStatusBar />
      <SignIn />
    </ThemeProvider>
  );
}

function SignIn() {
  const styles = useStyles();
  const t = useText();
  const isTight = useIsTight();
  const isTablet = useIsWide() && !isTight;
  const oneAtATime = useOneAtATime();
  const passwordField = useRef<TextInput>(null);
  const [name, setName] = useState('');
  const [password, setPassword] = useState('');
  const [agreed, setAgreed] = useState(false);

  async function onceAgreed(signIn: () => Promise<void>) {
    if (!agreed && !(await confirm({ title: t('friendly_reminder'), content: t('login_tip') }))) return;
    setAgreed(true);
    oneAtATime(signIn);
  }

  function submit() {
    if (!refuses(checkSignIn(name.trim(), password))) void onceAgreed(() => signInByPassword(name.trim(), password));
  }

  const field = (label: string) => ({ 'aria-label': label, placeholder: label, style: styles.field });

  return (
    <View style={styles.page}>
      <CommonImage name="login/login_bg" fills />
      <View style={[StyleSheet.absoluteFill, styles.dusk]} />
      <Form>
        <Press style={styles.forgot} onPress={() => goTo('ForgetPwd')}>
          <Text style={styles.forgotLabel}>{t('forgot_password')}</Text>
        </Press>
        <CommonImage name="login/logo" label="Velquarin" style={[styles.logo, isTablet && styles.tabletLogo, isTight && styles.lowLogo]} />
        <PlainInput
          {...fieldKinds.account}
          {...field(t('combined_phone_number_email'))}
          value={name}
          onChangeText={setName}
          enterKeyHint="next"
          onSubmitEditing={() => (password ? submit() : passwordField.current?.focus())}
        />
        <PlainInput
          ref={passwordField}
          {...fieldKinds.password}
          {...field(t('combined_password'))}
          value={password}
          onChangeText={setPassword}
          enterKeyHint="go"
          onSubmitEditing={submit}
        />
        <Button kind="login" style={isTablet && styles.tabletKey} label={t('login')} onPress={submit} />
        <View style={styles.below}>
          <Agreement form="signIn" agreed={agreed} onChange={setAgreed} />
          <Press style={styles.register} onPress={() => goTo('Register')}>
            <Text numberOfLines={1} style={styles.registerLabel}>
              {t('combined_register')}
            </Text>
          </Press>
        </View>
        <OtherWays onChoose={onceAgreed} />
        <View style={styles.foot}>
          <Text style={styles.product}>{t('velquarin_msg')}</Text>
          <Text style={styles.slogan}>{SLOGAN}</Text>
        </View>
      </Form>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, backgroundColor: theme.background },
  dusk: { backgroundColor: theme.pictureShade },
  forgot: { alignSelf: 'flex-end', paddingHorizontal: size(40), paddingVertical: size(28) },
  forgotLabel: { fontSize: size(26), fontWeight: '500', color: theme.categoryRunOn },
  logo: { width: size(402), height: size(130), marginTop: size(90), marginBottom: size(160) },
  // Makes room for the higher button, so that the agreement is in sight on a tablet in landscape.
  tabletLogo: { marginBottom: size(104) },
  lowLogo: { marginTop: -size(60), marginBottom: size(24) },
  field: {
    width: size(640),
    height: size(100),
    marginBottom: size(40),
    paddingHorizontal: size(30),
    borderRadius: size(24),
    outlineColor: theme.logo,
    fontSize: size(30),
    fontWeight: '500',
    color: theme.textDefault,
    backgroundColor: theme.line3,
  },
  tabletKey: { minHeight: size(100) },
  below: { width: size(640), marginTop: size(44), flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  register: { marginVertical: -size(28), paddingVertical: size(28), paddingLeft: size(20) },
  registerLabel: { fontSize: size(26), fontWeight: '500', color: theme.textDefault },
  foot: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: size(8), paddingTop: size(60), paddingBottom: size(20) },
  product: { fontSize: size(28), color: theme.text6 },
  slogan: { fontSize: size(22), color: theme.text6 },
}));
