import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import type { StructProperty } from '#/service/room';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { StructType, type StructKind } from './kinds';

type Props = { kind: StructKind; label: string; chosenId: string | undefined; onChoose: (property: StructProperty) => void };

/** The kinds of floor or room that the service offers. */
export function PropertyChips({ kind, label, chosenId, onChoose }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const { data } = useLoad((options) => ServiceApi.getStructProperties({ structType: StructType[kind] }, options), [kind], {
    retries: true,
  });
  return (
    <View role="radiogroup" aria-label={label} style={styles.chips}>
      {data?.properties.map((property) => {
        const on = property.id === chosenId;
        return (
          <Press
            key={property.id}
            role="radio"
            aria-checked={on}
            hitSlop={size(10)}
            style={[styles.chip, on && styles.on]}
            onPress={() => onChoose(property)}
          >
            <Text numberOfLines={1} style={[styles.name, on && styles.onName]}>
              {property.name}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  chips: {
    marginTop: size(30),
    marginBottom: size(10),
    marginHorizontal: size(28),
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: size(20),
    rowGap: size(12),
  },
  // The unseen border keeps a chip's width when it is chosen.
  chip: {
    maxWidth: '100%',
    minHeight: size(64),
    paddingHorizontal: size(24),
    justifyContent: 'center',
    borderRadius: size(16),
    borderWidth: size(1),
    borderColor: 'transparent',
    backgroundColor: theme.kindChip,
  },
  on: { borderColor: theme.logo, backgroundColor: theme.kindChosen },
  name: { fontSize: size(24), color: theme.listTextSub },
  onName: { color: theme.categoryRunOn },
}));
