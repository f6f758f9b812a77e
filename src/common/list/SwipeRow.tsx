import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useText } from '#/locales/text';
import { swallowClick } from '#/platform/strayClick';
import { makeStyles, useTheme } from '#/theme/theme';
import { Press } from '../button/Press';
import { flingSpeed } from '../slider/flingSpeed';
import { InSwipeRowContext, usePagerLock } from '../slider/pagerLock';

export type SwipeAction = { text: string; type?: 'primary' | 'delete'; backgroundColor?: string; onPress: () => void };

type Props = {
  /** What the row shows. A list that reuses the row for something else thereby closes it. */
  name: string;
  /** The buttons that a swipe uncovers. Without any, the row doesn't swipe. */
  right?: readonly SwipeAction[];
  /** In design units. */
  buttonWidth?: number;
  /** The row's rounded corners also clip the buttons. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** One row is open at a time, in all lists. */
let closeOpenRow: (() => void) | undefined;
function takeTurn(close: () => void) {
  closeOpenRow?.();
  closeOpenRow = close;
  return () => {
    if (closeOpenRow === close) closeOpenRow = undefined;
  };
}

/** A swipe to the left brings buttons in over the row's end. The row itself stays, so that its name can still be read. */
export function SwipeRow({ name, right = [], buttonWidth = 160, style, children }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const lockPager = usePagerLock();
  const [openFor, setOpenFor] = useState<string>();
  // The buttons are more than half of a row's cost, so they are first rendered when it opens.
  const [hasOpened, setHasOpened] = useState(false);
  const open = openFor === name && right.length > 0;
  const setOpen = (opens: boolean) => {
    setHasOpened(true);
    setOpenFor(opens ? name : undefined);
  };
  const release = (opens: boolean) => {
    swallowClick();
    setOpen(opens);
  };
  const keyWidth = size(buttonWidth);
  const width = right.length * keyWidth;
  const shown = useSharedValue(0);
  const held = useSharedValue(false);
  /** Where the finger came down, and how much was shown then. */
  const grip = useSharedValue({ x: 0, shown: 0 });

  useEffect(() => {
    if (hasOpened && !held.get()) shown.set(withTiming(open ? width : 0, { duration: 180 }));
  }, [hasOpened, open, width, held, shown]);
  useEffect(() => (open ? takeTurn(() => setOpenFor(undefined)) : undefined), [open]);

  const follow = ({ absoluteX }: { absoluteX: number }) => {
    'worklet';
    shown.set(Math.min(width, Math.max(0, grip.get().shown + grip.get().x - absoluteX)));
  };
  const pan = Gesture.Pan()
    .enabled(width > 0)
    // No later than Android's pager, which takes the finger after as many.
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onBegin(({ absoluteX }) => {
      grip.set({ x: absoluteX, shown: shown.get() });
      scheduleOnRN(lockPager, true);
    })
    .onFinalize(() => scheduleOnRN(lockPager, false))
    .onStart((finger) => {
      held.set(true);
      // A slow phone notices a quick swipe only here, when it is all but over.
      follow(finger);
      scheduleOnRN(setOpen, true);
    })
    .onUpdate(follow)
    .onEnd(({ velocityX, absoluteX }) => {
      const opens = shown.get() - flingSpeed(velocityX, absoluteX - grip.get().x) * 0.1 > keyWidth / 2;
      held.set(false);
      shown.set(withTiming(opens ? width : 0, { duration: 180 }));
      scheduleOnRN(release, opens);
    });

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View style={[styles.row, style]}>
        <InSwipeRowContext value={width > 0}>{children}</InSwipeRowContext>
        {/* While the row is closed, an invisible button that opens it for keys and screen readers. While it is open, it covers the
            row and a tap closes it. */}
        {width > 0 ? (
          <Press
            aria-label={`${t('more')}: ${name}`}
            aria-expanded={open}
            style={open ? StyleSheet.absoluteFill : styles.edge}
            onPress={() => setOpen(!open)}
          />
        ) : null}
        {hasOpened ? <Actions actions={right} keyWidth={keyWidth} open={open} shown={shown} close={() => setOpen(false)} /> : null}
      </View>
    </GestureDetector>
  );
}

type ActionsProps = { actions: readonly SwipeAction[]; keyWidth: number; open: boolean; shown: SharedValue<number>; close: () => void };

function Actions({ actions, keyWidth, open, shown, close }: ActionsProps) {
  const styles = useStyles();
  const { theme } = useTheme();
  const width = actions.length * keyWidth;
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: width - shown.get() }] }));
  // At the full size a word of nine letters would be broken in two, and a longer phrase would need three lines.
  const hasLongText = actions.some(({ text }) => /\S{9}|.{15}/.test(text));
  const colors = { primary: theme.btnDefault, delete: theme.btnD, plain: theme.btnChoose };
  return (
    <Animated.View inert={!open} aria-hidden={!open} style={[styles.keys, slide]}>
      {actions.map((key) => (
        <Press
          key={key.text}
          style={[styles.key, { width: keyWidth, backgroundColor: key.backgroundColor ?? colors[key.type ?? 'plain'] }]}
          onPress={() => {
            close();
            key.onPress();
          }}
        >
          <Text
            style={[styles.text, (key.type ?? 'plain') === 'plain' && !key.backgroundColor && styles.plain, hasLongText && styles.small]}
          >
            {key.text}
          </Text>
        </Press>
      ))}
    </Animated.View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { overflow: 'hidden' },
  edge: { position: 'absolute', top: 0, bottom: 0, right: 0, width: size(8) },
  keys: { position: 'absolute', top: 0, bottom: 0, right: 0, flexDirection: 'row' },
  key: { justifyContent: 'center', paddingHorizontal: size(10) },
  text: { textAlign: 'center', fontSize: size(28), fontWeight: '600', color: theme.btnFontColor },
  plain: { color: theme.textDefault },
  small: { fontSize: size(22) },
}));
