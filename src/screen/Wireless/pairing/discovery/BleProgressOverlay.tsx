import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { Lottie } from '#/common/display/Lottie';
import { Sheet } from '#/common/overlay/Sheet';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../../shared/colors';

type Props = { content: string; failed: boolean; reConfigPress: () => void; cancelPress: () => void };

/** Covers the screen while the phone works on a device. It has buttons only after a failure. */
export function BleProgressOverlay({ content, failed, reConfigPress, cancelPress }: Props) {
  const styles = useStyles();
  const t = useText();
  return (
    <Sheet position="screen" role="alertdialog" name={content} maskStyle={styles.mask} style={styles.sheet}>
      <View style={styles.middle}>
        <View style={styles.row}>
          <View style={styles.disc}>
            <CommonImage name="wireless/phone" style={styles.picture} />
          </View>
          {failed ? <CommonImage name="common/error" style={styles.mark} /> : <Lottie loop name="link-dots" style={styles.mark} />}
          <View style={styles.disc}>
            <CommonImage name="wireless/bluetooth" style={styles.picture} />
          </View>
        </View>
        <View style={styles.plate}>
          <Text aria-live="polite" style={styles.content}>
            {content}
          </Text>
          <Text style={styles.hint}>{t('请确保手机靠近设备，并打开蓝牙')}</Text>
        </View>
        <View style={[styles.row, styles.buttons]}>
          {failed ? (
            <>
              <Press style={[styles.button, styles.filled]} onPress={() => reConfigPress()}>
                <Text style={[styles.label, styles.onFilled]}>{t('重试')}</Text>
              </Press>
              <Press style={styles.button} onPress={() => cancelPress()}>
                <Text style={styles.label}>{t('cancel')}</Text>
              </Press>
            </>
          ) : null}
        </View>
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  mask: { backgroundColor: theme.progressMask },
  sheet: { backgroundColor: 'transparent' },
  middle: { flex: 1, paddingHorizontal: size(56), alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: size(50) },
  disc: { padding: size(30), borderRadius: size(80), backgroundColor: theme.progressDisc },
  picture: { width: size(100), height: size(100) },
  mark: { width: size(60), height: size(60) },
  // Without it the screen's own texts would show through these.
  plate: { alignSelf: 'stretch', marginTop: size(190), padding: size(30), borderRadius: size(30), backgroundColor: theme.progressPlate },
  content: { textAlign: 'center', fontSize: size(26), color: theme.progressText },
  hint: { marginTop: size(20), textAlign: 'center', fontSize: size(28), lineHeight: size(40), color: theme.onProgress },
  buttons: { height: size(80), marginTop: size(50) },
  button: {
    width: size(280),
    height: size(80),
    justifyContent: 'center',
    borderRadius: size(24),
    borderWidth: size(2),
    borderColor: theme.onProgress,
  },
  filled: { backgroundColor: theme.onProgress },
  label: { textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.onProgress },
  onFilled: { color: theme.text3 },
}));
