import { useIsFocused, useNavigation } from '@react-navigation/native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { textNow, useText } from '#/locales/text';
import { onForeground } from '#/platform/appState';
import { keyframes, MotionView, useReducedMotion } from '#/platform/motion';
import { hasPermission } from '#/platform/permission';
import { CodeScanner, readCode } from '#/platform/scan';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { AppIcon } from '../display/AppIcon';
import { systemAlert } from '../overlay/confirm';
import { Loading } from '../overlay/Loading';
import { askPermission } from '../overlay/permission';
import { Press } from '../button/Press';

type Props = {
  /** Called for every read, so again and again while a code is held before the camera. */
  handleScanData: (text: string) => void;
  /** Stands below the frame. */
  extra?: ReactNode;
  /** Replaces the usual words at the foot. */
  hint?: string;
  /** Whether a picture from the album can be read instead. */
  album?: boolean;
};

const sweeping = keyframes(
  { from: { transform: [{ translateY: '0%' }] }, to: { transform: [{ translateY: '100%' }] } },
  { duration: 2500, endless: true },
);

/** The code in a picture that the user chooses. When there is none, the user has been told why. */
async function codeFromAlbum() {
  const picture = (await launchImageLibraryAsync({ mediaTypes: 'images', quality: 1 }).catch(() => undefined))?.assets?.[0];
  if (!picture) return undefined;
  const loading = Loading.show();
  try {
    if (!picture.uri || !picture.width || !picture.height) throw new Error('The picture is empty.');
    const code = await readCode(picture.uri);
    if (code === undefined)
      void systemAlert({ title: textNow('提示'), content: textNow('未识别到二维码'), onlyOneButton: true, cancelText: textNow('ok') });
    return code;
  } catch (error) {
    console.error('QR decode error:', error);
    void systemAlert({ title: textNow('错误'), content: textNow('二维码识别失败'), onlyOneButton: true, cancelText: textNow('ok') });
    return undefined;
  } finally {
    loading.close();
  }
}

/** Reads QR codes with the camera or from a picture, while its screen is in front. Dark in both themes. */
export function QrScannerView({ handleScanData, extra, hint, album = true }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const navigation = useNavigation();
  const inFront = useIsFocused();
  const calm = useReducedMotion();
  const [allowed, setAllowed] = useState<boolean>();
  useEffect(() => void askPermission('camera', 'hint', 'app_camera_permisson').then(setAllowed), []);
  // The user may have been in the phone's settings to allow it after all.
  useEffect(
    () =>
      onForeground(
        () =>
          void hasPermission('camera').then(
            (allows) => allows && setAllowed(true),
            () => {},
          ),
      ),
    [],
  );
  const [failed, setFailed] = useState(false);
  // Another app may have held the camera, so it is tried again when the screen comes back.
  if (failed && !inFront) setFailed(false);
  const problem = allowed === false ? t('app_camera_permisson') : failed ? t('camera_unavailable') : undefined;

  function pass(code: string | undefined) {
    if (code && navigation.isFocused()) handleScanData(code);
  }

  return (
    <View style={styles.scanner}>
      {allowed && inFront ? <CodeScanner style={StyleSheet.absoluteFill} onCode={pass} onError={() => setFailed(true)} /> : null}
      <View style={styles.middle}>
        <View style={[styles.frame, problem ? styles.withProblem : null]}>
          {problem ? <Text style={styles.words}>{problem}</Text> : null}
          {allowed && !failed && !calm ? <MotionView style={[styles.line, sweeping]} /> : null}
        </View>
        {extra}
      </View>
      <View style={styles.band}>
        <Text style={styles.words}>{hint ?? t('place_code_inbox')}</Text>
      </View>
      {album ? (
        <Press hitSlop={size(14)} style={styles.album} onPress={() => codeFromAlbum().then(pass)}>
          <View style={styles.disc}>
            <AppIcon name="photo_album" size={size(40)} color={theme.text3} />
          </View>
          <Text style={styles.label}>{t('相册')}</Text>
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  scanner: { flex: 1, backgroundColor: theme.scannerPage },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  // Shrinks on a phone that is held sideways.
  frame: {
    width: 260,
    height: 260,
    flexShrink: 1,
    alignItems: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.scannerFrameRim,
    backgroundColor: theme.scannerFrame,
  },
  withProblem: { justifyContent: 'center' },
  // The moving line is the upper edge of this view, and the view's height is how far it moves.
  line: { width: 250, height: 200, borderTopWidth: 1, borderColor: theme.scannerLine },
  band: { height: 100, justifyContent: 'center', backgroundColor: theme.scannerBand },
  words: { paddingHorizontal: size(40), textAlign: 'center', fontSize: size(28), lineHeight: size(40), color: theme.onScanner },
  album: { position: 'absolute', top: size(30), right: size(20), alignItems: 'center', gap: size(4) },
  disc: {
    width: size(60),
    height: size(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(30),
    backgroundColor: theme.onScanner,
  },
  label: { fontSize: size(22), color: theme.onScanner },
}));
