import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { makeStyles, useTheme } from '#/theme/theme';

type Props = {
  title: string;
  /** Follows the title, in small grey type. */
  note?: string;
  desc?: string;
  /** A glyph's name, which may come from the service. */
  icon?: string;
  color?: string;
  onPress: () => void;
  /** A button of its own at the row's end. */
  children?: ReactNode;
};

/** One kind of item, or one template, in a card of its own. */
export function SceneKindRow({ title, note, desc, icon, color, onPress, children }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Card style={styles.card}>
      <Press activeOpacity={0.5} style={styles.row} onPress={() => onPress()}>
        <AppIcon name={hasIcon(icon) ? icon : 'currency'} size={size(60)} color={color || theme.logo} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
            {note ? <Text style={styles.desc}>{`  ${note}`}</Text> : null}
          </Text>
          {desc ? (
            <Text numberOfLines={1} style={styles.desc}>
              {desc}
            </Text>
          ) : null}
        </View>
      </Press>
      {children}
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(12) },
  row: { flex: 1, height: size(120), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  words: { flex: 1, gap: size(4) },
  title: { fontSize: size(30), color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
}));
