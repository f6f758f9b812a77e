import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, Platform, TextInput, View, type KeyboardMetrics, type ViewProps } from 'react-native';
import { easeOut, MotionView, useReducedMotion } from './motion';

/** The keyboard that is on the screen, or on an iPhone about to come. */
let keyboard: KeyboardMetrics | undefined;
const followers = new Set<() => void>();

function follow(next?: KeyboardMetrics) {
  keyboard = next;
  for (const notify of followers) notify();
}

// Android reports a keyboard only once it has moved. An iPad reports one that floats as hidden.
const stage = Platform.OS === 'ios' ? 'Will' : 'Did';
Keyboard.addListener(`keyboard${stage}Show`, ({ endCoordinates }) => follow(endCoordinates));
Keyboard.addListener(`keyboard${stage}Hide`, () => follow());

/** Takes the keyboard from the field that has it. */
export const closeKeyboard = () => Keyboard.dismiss();

type Props = ViewProps & {
  /** Whichever field is typed in. Otherwise only for those inside, so that a page stays as it is while a sheet above it is typed in. */
  always?: boolean;
  /** Moves softly. A page doesn't, because it would be laid out again for each frame. */
  glides?: boolean;
};

/** A view that keeps what it holds clear of the keyboard, behind which phones go on drawing the app. */
export function KeyboardAvoidingView({ always = false, glides = false, style, ...rest }: Props) {
  const view = useRef<View>(null);
  const [overlap, setOverlap] = useState(0);
  const isCalm = useReducedMotion();

  function measure() {
    const field = TextInput.State.currentlyFocusedInput();
    const isOurs = always || (field && view.current?.contains(field));
    // One that floats has no height on Android, and one that fades out has none on an iPhone.
    if (!isOurs || !keyboard || keyboard.height <= 0) return setOverlap(0);
    const edge = keyboard.screenY;
    view.current?.measureInWindow((_x, y, _width, height) => setOverlap(Math.max(0, y + height - edge)));
  }
  const update = useEffectEvent(measure);
  useLayoutEffect(() => {
    const notify = () => update();
    notify();
    followers.add(notify);
    return () => void followers.delete(notify);
  }, []);

  const Box = glides ? MotionView : View;
  return (
    <Box
      {...rest}
      ref={view}
      collapsable={false}
      onLayout={measure}
      // An iPhone may report its keyboard before it reports which field has the focus.
      onFocus={measure}
      style={[style, { paddingBottom: overlap }, glides && !isCalm && (overlap > 0 ? rising : falling)]}
    />
  );
}

const gliding = { transitionProperty: 'paddingBottom', transitionTimingFunction: easeOut } as const;
const rising = { ...gliding, transitionDuration: '100ms' } as const;
const falling = { ...gliding, transitionDuration: '300ms' } as const;
