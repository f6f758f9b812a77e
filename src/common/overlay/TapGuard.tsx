import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useOnlyTaps } from '#/platform/tapGuard';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { isTappingRepeatedly, lastTouch, TAP_RADIUS } from './doubleTap';

/** Phones count two taps up to 300 ms apart as a double tap, and a browser clicks when the second has ended. */
const GUARD_MS = 400;

/**
 * Lies above the screens, and above the questions. With a new `key` for each that comes to the top, it keeps touches from the place of the
 * last tap for a moment: there may now be the button that opens a gate. The time counts from when that is drawn, because a slow phone takes
 * no tap for it before. A question may also come by itself: with `asks`, whoever is tapping on and on just then has to pause first.
 */
export function TapGuard({ asks = false }: { asks?: boolean }) {
  const styles = useStyles();
  const [touch, setTouch] = useState(lastTouch);
  const [waitsForPause] = useState(() => asks && isTappingRepeatedly());
  useEffect(() => {
    const timer = setTimeout(() => setTouch(undefined), GUARD_MS);
    return () => clearTimeout(timer);
  }, [touch]);
  const ref = useOnlyTaps(() => setTouch(undefined));
  function onTouch() {
    if (waitsForPause) setTouch(lastTouch);
    return false;
  }
  return touch ? (
    <View ref={ref} style={[styles.guard, { left: touch.x - TAP_RADIUS, top: touch.y - TAP_RADIUS }]} onStartShouldSetResponder={onTouch} />
  ) : null;
}

const useStyles = makeStyles(colors, (theme) => ({
  // Without a background, Android's gestures would find what lies below.
  guard: { position: 'absolute', width: 2 * TAP_RADIUS, height: 2 * TAP_RADIUS, backgroundColor: theme.unseenMask },
}));
