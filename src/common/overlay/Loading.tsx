import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useText } from '#/locales/text';
import { keyframes, MotionView } from '#/platform/motion';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { emptySlot, show } from './show';

/** All callers share one overlay: several would darken the page more and more. */
const waiting = new Set<object>();

function hide() {
  waiting.clear();
  emptySlot('loading');
}

/**
 * An overlay that blocks the screen while something loads. `hide` removes it for all callers, the handle's `close` only for its owner.
 */
export const Loading = {
  show(text?: string) {
    if (waiting.size === 0 || text) show(() => <Waiting text={text} />, { slot: 'loading', stays: true });
    const handle = {
      close() {
        if (waiting.delete(handle) && waiting.size === 0) hide();
      },
    };
    waiting.add(handle);
    return handle;
  },
  hide,
};

/** It blocks touches at once but is seen a moment later, so that a quick answer doesn't flash the page. */
const appearing = keyframes({ '0%': { opacity: 0 }, '50%': { opacity: 0 } }, { duration: 300 });
const turning = keyframes({ '100%': { transform: [{ rotate: '360deg' }] } }, { duration: 1000, endless: true });

function Waiting({ text }: { text?: string }) {
  const styles = useStyles();
  const t = useText();
  return (
    <MotionView style={[styles.mask, appearing]}>
      <View accessible role="progressbar" aria-label={text ?? t('loading_tip')} style={styles.box}>
        <MotionView style={turning}>
          <CommonImage name="common/spinner" style={styles.spinner} />
        </MotionView>
        {text ? <Text style={styles.text}>{text}</Text> : null}
      </View>
    </MotionView>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  mask: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.loadingMask },
  box: {
    minWidth: 80,
    minHeight: 80,
    maxWidth: size(480),
    padding: size(24),
    gap: size(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: theme.loadingBox,
  },
  spinner: { width: size(60), height: size(60) },
  text: { textAlign: 'center', fontSize: size(24), color: theme.white },
}));
