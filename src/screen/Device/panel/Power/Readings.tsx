import { Text, View } from 'react-native';
import type { MeterReading } from '#/device/meter';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { PanelCard } from '../kit/PanelCard';

/** A card with a column for each reading. */
export function Readings({ readings }: { readings: readonly MeterReading[] }) {
  const styles = useStyles();
  const t = useText();
  return (
    <PanelCard style={styles.card}>
      {readings.map(({ funNo, text, label, phase }) => {
        const name = phase ? t('reading_of_phase', { name: t(label), phase }) : t(label);
        return (
          <View key={funNo} accessible role="group" aria-label={`${name} ${text}`} style={styles.column}>
            <Text style={styles.value}>{text}</Text>
            <Text style={styles.label}>{name}</Text>
          </View>
        );
      })}
    </PanelCard>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { minHeight: size(200), paddingTop: size(54), paddingBottom: size(16), paddingHorizontal: size(4), flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center', gap: size(10) },
  value: { fontSize: size(32), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.logo },
  label: { textAlign: 'center', fontSize: size(28), color: theme.title },
}));
