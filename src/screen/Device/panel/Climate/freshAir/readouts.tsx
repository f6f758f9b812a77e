import { View } from 'react-native';
import { readoutsOf } from '#/device/climateAir';
import { useText } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { PageText } from '../../kit/PageText';
import { colors } from '../colors';
import { usePanelDevice } from '../../kit/usePanelDevice';
import type { ReactNode } from 'react';

type Readout = { funNo: FunKey; label: string; text: string };

export function useReadouts() {
  const t = useText();
  const { device, values } = usePanelDevice();
  return readoutsOf(device, values, t);
}

/** Readouts in small type, three to a line. */
export function TopFunNoBox({ readouts }: { readouts: readonly Readout[] }) {
  const styles = useStyles();
  return (
    <View style={styles.lines}>
      {readouts.map(({ funNo, label, text }) => (
        <PageText key={funNo} units={24} style={styles.small}>{`${label} ${text}`}</PageText>
      ))}
    </View>
  );
}

/** Up to three readouts side by side on a pale card. `below` is a third line. */
export function FunNoBox({ readouts }: { readouts: readonly (Readout & { below?: ReactNode })[] }) {
  const styles = useStyles();
  return (
    <View style={[styles.box, readouts.length > 0 && styles.filled]}>
      {readouts.map(({ funNo, label, text, below }) => (
        <View key={funNo} style={styles.column}>
          <PageText units={32} style={styles.value}>
            {text}
          </PageText>
          <PageText units={24}>{label}</PageText>
          {below}
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  lines: { width: size(694), flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: size(36), rowGap: size(14) },
  small: { minWidth: size(164) },
  box: {
    width: size(694),
    minHeight: size(120),
    flexDirection: 'row',
    alignItems: 'stretch',
    paddingVertical: size(22),
    borderRadius: size(30),
  },
  filled: { backgroundColor: theme.glass },
  column: { flex: 1, gap: size(4), paddingHorizontal: size(4) },
  value: { fontWeight: '500' },
}));
