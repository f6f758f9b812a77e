import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';

/** What a row is about: a name, and a grey line below it. Takes the width that its neighbours leave. */
export function NameLines({
  name,
  desc,
  lines = 1,
}: {
  name?: string;
  desc?: string;
  /** Maximum number of lines, for each of the two. */
  lines?: number;
}) {
  const styles = useStyles();
  return (
    <View style={styles.words}>
      <Text numberOfLines={lines} style={styles.name}>
        {name}
      </Text>
      {desc ? (
        <Text numberOfLines={lines} style={styles.desc}>
          {desc}
        </Text>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
}));
