import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Lottie } from '#/common/display/Lottie';
import { onForeground } from '#/platform/appState';
import { useLook } from '#/theme/theme';
import { signOf } from './skies';
import { useNight } from './useNight';

/** The player is heavy, and the start belongs to the tiles. */
const SETTLE_MS = 4000;

type Props = {
  iconIndex: string | undefined;
  /** In design units. */
  side: number;
  /** Plays from its beginning when the app returns to the foreground. */
  replays: boolean;
};

/**
 * The weather's moving picture; at the start, its still. A loop sets in later and runs only while it is seen.
 * A film that plays once would wipe away the still just to build it up again, so that waits for the next return to the app.
 */
export function WeatherSign({ iconIndex, side, replays }: Props) {
  const { size } = useLook();
  const sign = signOf(iconIndex, useNight());
  const focused = useIsFocused();
  const [settled, setSettled] = useState(false);
  const [returns, setReturns] = useState(0);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => (replays ? onForeground(() => setReturns((count) => count + 1)) : undefined), [replays]);

  const box = { width: size(side), height: size(side) };
  if (!sign) return null;
  const plays = settled && (sign.loop ? focused : returns > 0);
  if (plays) return <Lottie key={returns} name={sign.film} still={sign.still} loop={sign.loop} style={box} />;
  return (
    <View style={box}>
      <CommonImage name={sign.still} fills fit="contain" />
    </View>
  );
}
