import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';

/** The large number above a slider. */
export function Reading({ heading, value, unit }: { heading?: string; value: number | string; unit?: string }) {
  const styles = useStyles();
  return (
    <View style={styles.box}>
      {heading ? (
        <Text role="heading" style={styles.small}>
          {heading}
        </Text>
      ) : null}
      <Text style={styles.number}>
        {value}
        <Text style={styles.small}>{unit}</Text>
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  box: { alignItems: 'center', gap: size(20) },
  number: { fontSize: size(60), fontWeight: '500', fontVariant: ['tabular-nums'], color: theme.textDefault },
  small: { fontSize: size(30), fontWeight: '400', color: theme.textDefault },
}));
