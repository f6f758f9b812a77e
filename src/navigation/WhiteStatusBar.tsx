import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { whitenStatusBar } from '#/theme/scheme';

/** For a page whose picture or colour reaches under the status bar, and is the same in both themes. */
export function WhiteStatusBar() {
  const inFront = useIsFocused();
  useEffect(() => (inFront ? whitenStatusBar() : undefined), [inFront]);
  return null;
}
