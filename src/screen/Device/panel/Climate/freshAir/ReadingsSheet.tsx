import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { PanelSheet, type Opened, type Tint } from '../../kit/PanelSheet';
import { useLabelWidth } from '../../kit/useLabelWidth';
import { colors } from '../colors';

type Props = Opened & {
  name: string;
  readings: readonly { label: string; text: string }[];
  /** Each value stands on a pill. */
  pills?: boolean;
  tint?: Tint;
};

/** A sheet of values that can only be read. */
export function ReadingsSheet({ readings, pills = false, ...sheet }: Props) {
  const styles = useStyles();
  const labelWidth = useLabelWidth();
  return (
    <PanelSheet {...sheet} veiled>
      <View style={styles.row}>
        {readings.map(({ label, text }) => (
          <View key={label} style={[styles.column, { minWidth: labelWidth(label) }]}>
            <View style={pills && styles.pill}>
              <Text style={pills ? styles.pillText : styles.share}>{text}</Text>
            </View>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
    </PanelSheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: {
    minHeight: size(248),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignContent: 'center',
    rowGap: size(30),
    padding: size(30),
  },
  column: { flexGrow: 1, flexBasis: size(170), maxWidth: size(230), alignItems: 'center', gap: size(24) },
  pill: { minWidth: size(128), height: size(64), justifyContent: 'center', borderRadius: size(32), backgroundColor: theme.readingPill },
  pillText: { textAlign: 'center', fontSize: size(28), color: theme.readingPillInk },
  share: { fontSize: size(28), fontWeight: '500', color: theme.screenShare },
  label: { alignSelf: 'stretch', textAlign: 'center', fontSize: size(24), color: theme.sheetCaption },
}));
