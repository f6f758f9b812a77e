import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls `returned` each time this screen is on top again after another has covered it: `useOnReturn(config.reload)`. */
export function useOnReturn(returned: () => void) {
  const navigation = useNavigation();
  const onReturn = useEffectEvent(returned);
  useEffect(() => {
    let wasCovered = !navigation.isFocused();
    const stops = [
      navigation.addListener('blur', () => (wasCovered = true)),
      navigation.addListener('focus', () => wasCovered && onReturn()),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);
}
