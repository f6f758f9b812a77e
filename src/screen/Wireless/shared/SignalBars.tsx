import { View } from 'react-native';
import { useTheme } from '#/theme/theme';
import { colors } from './colors';
import { litBars } from './signal';

const looks = {
  discovery: { bars: 6, width: 3, gap: 1, rest: 'signalRest' },
  pairing: { bars: 6, width: 2, gap: 2, rest: 'signalRest' },
  result: { bars: 5, width: 4, gap: 2, rest: 'signalRestQuiet' },
} as const;

export type SignalLook = keyof typeof looks;

/** Says nothing to a screen reader: the number stands beside it. */
export function SignalBars({ rssi, look }: { rssi?: number; look: SignalLook }) {
  const { theme, size } = useTheme(colors);
  const { bars, width, gap, rest } = looks[look];
  const { count, color } = litBars(rssi);
  return (
    <View aria-hidden style={{ flexDirection: 'row', alignItems: 'flex-end', gap: size(gap) }}>
      {Array.from({ length: bars }, (_, bar) => (
        <View key={bar} style={{ width: size(width), height: size(3 * bar + 4), backgroundColor: theme[bar < count ? color : rest] }} />
      ))}
    </View>
  );
}
