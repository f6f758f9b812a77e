import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/theme/theme';

type Props = { icon?: ReactNode; name: string; text?: string; /** Stands at the end. */ children?: ReactNode };

/** An entry of one of the panel's lists. */
export function PanelRow({ icon, name, text, children }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {icon}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {text ? (
          <Text numberOfLines={1} style={styles.text}>
            {text}
          </Text>
        ) : null}
      </View>
      {children}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { minHeight: size(120), flexDirection: 'row', alignItems: 'center', gap: size(26), paddingHorizontal: size(30) },
  words: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), color: theme.listTextMain },
  text: { fontSize: size(24), color: theme.listTextSub },
}));
