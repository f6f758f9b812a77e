import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { unitSizes } from '#/device/kinds';
import { textNow } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import type { MainPageUnit } from '#/service/main';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { EditUnitCard, unitCards, type CardKind } from '../grid/cards';
import { unitKey } from '../units';

/** The last card of the Home tab's list. It is never ticked and never sent. */
export const ADD_TILE = { type: -1, uuid: '-1' } as const;

export type UnitOrAdd = MainPageUnit | typeof ADD_TILE;

export const isUnit = (item: UnitOrAdd): item is MainPageUnit => item.type !== ADD_TILE.type;

export const unitOrAddCards: CardKind<UnitOrAdd> = {
  keyOf: unitKey,
  nameOf: (item) => (isUnit(item) ? unitCards.nameOf(item) : textNow('添加常用')),
  sizeOf: (item) => (isUnit(item) ? unitCards.sizeOf(item) : unitSizes.square),
  Card: ({ item }) => (isUnit(item) ? <EditUnitCard item={item} /> : <AddTile />),
  isButton: (item) => !isUnit(item),
};

function AddTile() {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  return (
    <View style={styles.tile}>
      <AppIcon name="common_add_new" size={size(80)} color={theme.addGlyph} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(30),
    boxShadow: theme.cardShadow,
    ...gradient(`linear-gradient(180deg, ${theme.unitLinearStart}, ${theme.unitLinearEnd})`),
  },
}));
