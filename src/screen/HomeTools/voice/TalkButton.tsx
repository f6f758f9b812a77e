import { useRef, useState } from 'react';
import { Text, View, type GestureResponderEvent } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { touchOf } from '#/common/slider/touchOf';
import { useText } from '#/locales/text';
import { useTouchHold } from '#/platform/touchHold';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import type { useSpeech } from './useSpeech';

/** The finger cancels when it is this far above the button's top edge, in design units. */
const CANCEL_ZONE = 55;

/** Hold to talk, release to send, slide up to cancel. With keys or a screen reader, one press starts and the next sends. */
export function TalkButton({ speech: { recording, start, end } }: { speech: ReturnType<typeof useSpeech> }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const button = useRef<View>(null);
  const held = useRef({ finger: '', topEdge: 0 });
  const [cancels, setCancels] = useState(false);
  useTouchHold(button, recording);

  const isInCancelZone = (event: GestureResponderEvent) =>
    touchOf(event, held.current.finger).pageY - held.current.topEdge <= -size(CANCEL_ZONE);

  function toggle() {
    setCancels(false);
    if (recording) end('stop');
    else start();
  }

  const keys = {
    onKeyDown(event: KeyboardEvent) {
      if (event.key === 'Escape') end('cancel');
      else if ([' ', 'Enter'].includes(event.key) && !event.repeat) toggle();
    },
  };

  return (
    <>
      <View
        ref={button}
        accessible
        role="button"
        aria-label={t(recording ? 'send' : 'speak')}
        aria-busy={recording}
        tabIndex={0}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={toggle}
        {...keys}
        style={[styles.button, !recording && styles.face]}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={({ nativeEvent: { identifier, pageY, locationY } }) => {
          held.current = { finger: identifier, topEdge: pageY - locationY };
          setCancels(false);
          start();
        }}
        onResponderMove={(event) => setCancels(isInCancelZone(event))}
        onResponderRelease={(event) => end(isInCancelZone(event) ? 'cancel' : 'stop')}
        onResponderTerminate={() => end('cancel')}
      >
        {recording ? null : <AppIcon name="mine_item_voice" size={size(80)} color={theme.white} style={styles.glyph} />}
      </View>
      {recording ? (
        <View style={styles.sheet}>
          <View style={[styles.bin, { backgroundColor: cancels ? theme.armedBin : theme.bin }]}>
            <AppIcon name="common_del" size={size(38)} color={cancels ? theme.armedBinGlyph : theme.binGlyph} />
          </View>
          <View style={styles.ground}>
            <CommonImage name={cancels ? 'voice/botton_black_cancel' : 'voice/bottom_black'} fit="fill" fills />
            {cancels ? null : <Text style={styles.hint}>{t('combined_loosen_send')}</Text>}
          </View>
        </View>
      ) : null}
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  button: {
    position: 'absolute',
    bottom: size(160),
    width: size(160),
    height: size(160),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(80),
    userSelect: 'none',
  },
  // While it records, nothing of the button is drawn. It stays, because it holds the touch, and a screen reader ends the recording by it.
  face: { backgroundColor: theme.btnLogin },
  glyph: { pointerEvents: 'none' },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    gap: size(60),
    pointerEvents: 'none',
    userSelect: 'none',
  },
  bin: { width: size(100), height: size(100), alignItems: 'center', justifyContent: 'center', borderRadius: size(50) },
  ground: { alignSelf: 'stretch', height: size(365), alignItems: 'center' },
  hint: { marginTop: size(70), fontSize: size(24), color: theme.releaseText },
}));
