import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { fetchPlayer, Lottie } from '#/common/display/Lottie';
import { onForeground } from '#/platform/appState';
import { useTheme } from '#/theme/theme';
import { signOf } from './skies';
import { useNight } from './useNight';

/** The animation's player is large, and the first seconds after the start belong to the tiles. */
const SETTLE_MS = 4000;

type Props = {
  iconIndex: string | undefined;
  /** In design units. */
  side: number;
  /** Plays from its beginning when the app returns to the foreground. */
  replays: boolean;
};

/**
 * The weather as an animation, and after the start at first as a still picture. An endless animation begins a little later, and runs only
 * while its screen is in front. One that plays once builds the picture up from nothing, which would look odd over the still, so it waits
 * until the user returns to the app.
 */
export function WeatherSign({ iconIndex, side, replays }: Props) {
  const { size } = useTheme();
  const sign = signOf(iconIndex, useNight());
  const focused = useIsFocused();
  const [settled, setSettled] = useState(false);
  const [returns, setReturns] = useState(0);

  useEffect(() => {
    const timer = setTimeout(() => {
      setSettled(true);
      // Without it the first return to the app would show only the end of the animation.
      fetchPlayer().catch(() => {});
    }, SETTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => (replays ? onForeground(() => setReturns((count) => count + 1)) : undefined), [replays]);

  const box = { width: size(side), height: size(side) };
  if (!sign) return null;
  const plays = settled && (sign.loop ? focused : returns > 0);
  if (plays) return <Lottie key={returns} name={sign.animation} still={sign.still} loop={sign.loop} style={box} />;
  return (
    <View style={box}>
      <CommonImage name={sign.still} fills fit="contain" />
    </View>
  );
}
