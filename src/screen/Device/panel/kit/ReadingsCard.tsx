import { Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { makeStyles } from '#/theme/theme';
import { PanelCard } from './PanelCard';

/** `color` replaces the value's mint. */
export type Reading = { text: string; caption: string; color?: string };

/** An entry that is `false` is left out; `undefined` keeps its column empty. */
type Props = { readings: readonly (Reading | false | undefined)[]; /** For the one or two numbers of a page. */ large?: boolean };

/** A column for each reading: its value over its caption. */
export function ReadingsRow({ readings, large = false, style }: Props & { style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return (
    <View style={[styles.row, style]}>
      {readings.map((reading, index) => {
        if (reading === false) return null;
        if (!reading) return <View key={index} style={styles.column} />;
        return (
          <View key={index} accessible role="group" aria-label={`${reading.caption} ${reading.text}`} style={styles.column}>
            <Text style={[styles.value, large && styles.large, !!reading.color && { color: reading.color }]}>{reading.text}</Text>
            <Text style={styles.caption}>{reading.caption}</Text>
          </View>
        );
      })}
    </View>
  );
}

export function ReadingsCard(props: Props) {
  return (
    <PanelCard style={useStyles().card}>
      <ReadingsRow {...props} />
    </PanelCard>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { minHeight: size(200), paddingVertical: size(30), paddingHorizontal: size(4), justifyContent: 'center' },
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center', gap: size(10) },
  value: { textAlign: 'center', fontSize: size(32), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.categoryRunOn },
  large: { fontSize: size(60), fontWeight: '400' },
  caption: { textAlign: 'center', fontSize: size(28), color: theme.title },
}));
