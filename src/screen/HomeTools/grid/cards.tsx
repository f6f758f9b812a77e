import type { ComponentType } from 'react';
import { View } from 'react-native';
import { sizeOf, type Size } from '#/screen/Home/shared/layout';
import { OftenUnit } from '#/screen/Home/shared/OftenUnit';
import { Tick } from '#/screen/Pick/records/Tick';
import type { MainPageUnit } from '#/service/main';
import { makeStyles } from '#/theme/theme';
import { unitKey } from '../units';

/** How a grid tells apart, names, measures and draws one kind of item. */
export type CardKind<Item> = {
  keyOf: (item: Item) => string;
  nameOf: (item: Item) => string | undefined;
  sizeOf: (item: Item) => Size | undefined;
  Card: ComponentType<{ item: Item }>;
  /** For a card that is pressed rather than ticked. */
  isButton?: (item: Item) => boolean;
};

/** A unit's card as the Home tab shows it, without its controls. */
export const EditUnitCard = ({ item }: { item: MainPageUnit }) => <OftenUnit item={item} still disabledOperation />;

export const unitCards: CardKind<MainPageUnit> = { keyOf: unitKey, nameOf: ({ unit }) => unit.name, sizeOf, Card: EditUnitCard };

/** A card with its check box. It only shows: the grid takes the touches. */
export function TickedCard<Item>({ kind: { Card, isButton }, item, ticked }: { kind: CardKind<Item>; item: Item; ticked: boolean }) {
  const styles = useStyles();
  return (
    // Without `inert`, a browser would give the touch to the disabled button of a scene or a room.
    <View inert aria-hidden style={styles.card}>
      <Card item={item} />
      {isButton?.(item) ? null : (
        <View style={styles.tick}>
          <Tick on={ticked} />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { flex: 1, pointerEvents: 'none', userSelect: 'none' },
  // The disc keeps an empty box visible on a picture.
  tick: { position: 'absolute', top: size(20), right: size(20), borderRadius: size(20), backgroundColor: theme.unitLinearStart },
}));
