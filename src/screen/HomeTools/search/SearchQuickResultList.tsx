import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import type { MainPageUnit } from '#/service/main';
import { makeStyles, useTheme } from '#/theme/theme';
import { unitKey } from '../units';
import { UnitIcon } from './UnitIcon';
import { useDescOf } from './useDescOf';

/** The first matches, while the user types. A tap searches for that name. */
export function SearchQuickResultList({ units, onSubmit }: { units: readonly MainPageUnit[]; onSubmit: (name: string) => void }) {
  const styles = useStyles();
  const { size } = useTheme();
  const descOf = useDescOf();
  return (
    <View style={styles.card}>
      <ScrollView role="menu" keyboardShouldPersistTaps="always" style={styles.list}>
        {units.map((item, index) => (
          <Press
            key={unitKey(item)}
            role="menuitem"
            aria-label={item.unit.name}
            style={[styles.row, index > 0 && styles.line]}
            onPress={() => onSubmit(item.unit.name ?? '')}
          >
            <UnitIcon item={item} size={size(40)} />
            <Text numberOfLines={1} style={styles.name}>
              {item.unit.name}
            </Text>
            <Text numberOfLines={1} style={styles.desc}>
              {descOf(item)}
            </Text>
          </Press>
        ))}
      </ScrollView>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    flexShrink: 1,
    marginHorizontal: size(28),
    padding: size(10),
    borderRadius: size(30),
    backgroundColor: theme.listCard,
    boxShadow: theme.cardShadow,
  },
  list: { maxHeight: size(600) },
  row: { height: size(95), marginHorizontal: size(20), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: theme.listLine },
  name: { flex: 1, fontSize: size(28), color: theme.listTextMain },
  desc: { maxWidth: '40%', fontSize: size(24), color: theme.text9 },
}));
