import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { UnitStateImage } from '#/common/display/UnitState';
import { Halves } from '#/common/page/Halves';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { colors } from './colors';

export type GridChannel = { key: string; name: string; on: boolean; onPress: () => void };

/** The page of a device with several switched channels, two in a row. The button for the whole is its child: it stands below, in a low window beside. */
export function ChannelGrid({ channels, children }: { channels: readonly GridChannel[]; children?: ReactNode }) {
  const styles = useStyles();
  const isLow = useIsLow();
  const grid = (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.card}>
      <View style={styles.cells}>
        {channels.map(({ key, name, on, onPress }) => (
          <Press key={key} role="switch" aria-checked={on} style={styles.cell} onPress={() => onPress()}>
            <UnitStateImage value={on} trueImage="deviceunit/switch_on" falseImage="deviceunit/switch_off" style={styles.picture} />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Press>
        ))}
        {channels.length % 2 === 1 && <View style={styles.cell} />}
      </View>
    </ScrollView>
  );
  const below = <View style={styles.below}>{children}</View>;
  if (isLow) return <Halves upper={<View style={styles.page}>{grid}</View>} lower={below} fills="upper" />;
  return (
    <View style={styles.page}>
      {grid}
      {below}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  page: { flex: 1, alignItems: 'center', paddingTop: size(20) },
  card: { width: size(694), height: size(808), flexGrow: 0, flexShrink: 1 },
  cells: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: size(2),
    overflow: 'hidden',
    borderRadius: size(20),
  },
  cell: {
    width: '49.8%',
    height: size(159),
    paddingHorizontal: size(20),
    alignItems: 'center',
    justifyContent: 'center',
    gap: size(6),
    backgroundColor: theme.listCard,
  },
  picture: { width: size(60), height: size(60) },
  name: { maxWidth: '100%', fontSize: size(28), color: theme.text9 },
  below: { flex: 1, minHeight: size(204), alignItems: 'center', justifyContent: 'center' },
}));
