import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { hasAppleSignIn } from '#/platform/apple';
import { isWeChatInstalled } from '#/platform/wechat';
import { makeStyles } from '#/theme/theme';
import { signInByApple, signInByWeChat } from './signIn';

/** WeChat and Apple, where the phone has them. */
export function OtherWays({ onChoose }: { onChoose: (signIn: () => Promise<void>) => void }) {
  const styles = useStyles();
  const t = useText();
  const [hasWeChat, setHasWeChat] = useState(false);
  useEffect(() => void isWeChatInstalled().then(setHasWeChat), []);

  if (!hasWeChat && !hasAppleSignIn) return null;
  return (
    <>
      <Text style={styles.title}>—— {t('Login_morelogin')} ——</Text>
      <View style={styles.ways}>
        {hasWeChat ? (
          <Press aria-label={t('wechat')} onPress={() => onChoose(signInByWeChat)}>
            <CommonImage name="login/wechat" style={styles.picture} />
          </Press>
        ) : null}
        {hasAppleSignIn ? (
          <Press aria-label="Apple" onPress={() => onChoose(signInByApple)}>
            <CommonImage name="login/apple" style={styles.picture} />
          </Press>
        ) : null}
      </View>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  title: { marginTop: size(120), textAlign: 'center', fontSize: size(24), color: theme.text9 },
  ways: { marginTop: size(40), flexDirection: 'row', gap: 40 },
  picture: { width: size(100), height: size(100) },
}));
