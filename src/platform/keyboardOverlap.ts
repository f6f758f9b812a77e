import { useEffect, useState, type RefObject } from 'react';
import { Keyboard, Platform, TextInput, type KeyboardEvent, type View } from 'react-native';

// Android reports the keyboard only once it has moved. An iPhone tells of it before, and may tell only afterwards which field has the focus.
const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? ([['keyboardWillShow', 'keyboardDidShow'], 'keyboardWillHide'] as const)
    : ([['keyboardDidShow'], 'keyboardDidHide'] as const);

/**
 * How many points of a view's lower end the keyboard covers while a field inside that view has the focus.
 * Unlike `KeyboardAvoidingView` it works below a header of any height, and leaves a page alone while a sheet above it is typed in.
 */
export function useKeyboardOverlap(ref: RefObject<View | null>) {
  const [overlap, setOverlap] = useState(0);
  useEffect(() => {
    function measure({ endCoordinates: keyboard }: KeyboardEvent) {
      const field = TextInput.State.currentlyFocusedInput();
      // With "Prefer Cross-Fade Transitions" iOS reports a position of 0.
      if (!field || !ref.current?.contains(field) || keyboard.screenY === 0) return setOverlap(0);
      ref.current.measureInWindow((_x, y, _width, height) => setOverlap(Math.max(0, y + height - keyboard.screenY)));
    }
    const listeners = [...SHOW.map((name) => Keyboard.addListener(name, measure)), Keyboard.addListener(HIDE, () => setOverlap(0))];
    return () => listeners.forEach((listener) => listener.remove());
  }, [ref]);
  return overlap;
}
