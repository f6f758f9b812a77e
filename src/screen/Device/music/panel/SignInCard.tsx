import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { CommonImage } from '#/common/display/CommonImage';
import { QrCode, qrRows } from '#/common/display/QrCode';
import { qrPicture } from '#/common/display/qrPicture';
import { Card } from '#/common/list/Card';
import { toast } from '#/common/overlay/toast';
import { textNow, useText } from '#/locales/text';
import { saveToAlbum } from '#/platform/album';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

export type SignIn = {
  /** What the music service's own app has to scan. Empty until the host has given one. */
  code: string;
  start: () => unknown;
  /** Asks for a new code, where the host can give one. */
  refresh?: () => unknown;
};

async function save(code: string) {
  try {
    await saveToAlbum(qrPicture(qrRows(code)), 'music-sign-in.png');
    toast(textNow('save_success'));
  } catch (error) {
    console.warn('The code could not be saved.', error);
    toast(textNow('failed_save'));
  }
}

/** In place of the library while the host has no account at its music service. */
export function SignInCard({ code, start, refresh }: SignIn) {
  const t = useText();
  const styles = useStyles();
  const oneAtATime = useOneAtATime();
  if (!code)
    return (
      <Card style={styles.card}>
        <CommonImage name="music/qqmusic" style={styles.logo} />
        <Button small label={t('login_qq_music')} onPress={() => oneAtATime(async () => start())} />
      </Card>
    );
  return (
    <Card style={styles.card}>
      <QrCode text={code} label={t('login_qq_music')} />
      <Button small label={t('save_to_album')} onPress={() => oneAtATime(() => save(code))} />
      <View style={styles.hint}>
        <Text style={styles.words}>{t('save_ar_code')}</Text>
        {refresh ? (
          <Press hitSlop={16} onPress={() => oneAtATime(async () => refresh())}>
            <Text style={styles.link}>{t('refresh')}</Text>
          </Press>
        ) : null}
      </View>
    </Card>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  card: {
    width: size(560),
    minHeight: size(640),
    marginTop: size(120),
    marginHorizontal: 0,
    paddingVertical: size(60),
    paddingHorizontal: size(40),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(40),
  },
  logo: { width: size(240), height: size(240) },
  hint: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: size(8) },
  words: { textAlign: 'center', fontSize: size(24), lineHeight: size(34), color: theme.loginTipColor },
  link: { fontSize: size(24), lineHeight: size(34), color: theme.musicTabSelectText },
}));
