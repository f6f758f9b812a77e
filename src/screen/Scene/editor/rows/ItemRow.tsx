import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { SwipeRow, type SwipeAction } from '#/common/list/SwipeRow';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import type { ItemList, Keyed } from '../form/lists';

/** In design units. */
export const ROW_HEIGHT = 120;
/** How many milliseconds a finger rests on an action before it lifts the row. */
export const LIFT_MS = 500;

type Props = {
  name: string;
  nameStyle?: StyleProp<TextStyle>;
  desc?: string;
  icon: ReactNode;
  /** In a scene that a gateway runs: whether it can do this item by itself. */
  onGateway?: boolean;
  /** What the item is about has been deleted. The row says so in place of its description, and opens nothing. */
  isGone?: boolean;
  actions?: readonly SwipeAction[];
  /**
   * The name takes all the room that the children leave, and up to two lines. Otherwise it has one line, in a column that grows where there
   * is room.
   */
  wide?: boolean;
  /** A tap on the icon and the name. */
  onPress?: () => void;
  children?: ReactNode;
};

/** One trigger, condition, time entry or action, as a row of a `Card`. */
export function ItemRow({ name, nameStyle, desc, icon, onGateway, isGone, actions, wide, onPress, children }: Props) {
  const styles = useStyles();
  const t = useText();
  const secondLine = isGone ? t('no_longer_there') : desc;
  return (
    <SwipeRow name={name} right={actions} buttonWidth={140}>
      <View role="group" aria-label={name} style={[styles.row, wide && styles.tallRow]}>
        <RowPart
          style={[styles.subject, onGateway !== undefined && styles.dotted, wide && styles.wide]}
          onPress={isGone ? undefined : onPress}
        >
          {onGateway === undefined ? null : <View style={[styles.dot, onGateway && styles.onGateway]} />}
          <View style={styles.icon}>{icon}</View>
          <View style={wide ? styles.wideWords : styles.words}>
            <Text numberOfLines={wide ? 2 : 1} style={[styles.name, nameStyle]}>
              {name}
            </Text>
            {secondLine ? (
              <Text numberOfLines={wide ? 2 : 1} style={[styles.desc, isGone && styles.gone]}>
                {secondLine}
              </Text>
            ) : null}
          </View>
        </RowPart>
        {children}
      </View>
    </SwipeRow>
  );
}

/** Only the icon and the name of an `ItemRow`, at a small part of its cost. */
export function ItemOutline({ name, icon, style }: { name?: string; icon: ReactNode; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return (
    <View style={[styles.row, styles.outline, style]}>
      {icon}
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const ignore = () => {};

/** A stretch of a row, as high as the row. It is a button if it has `onPress`. */
export function RowPart({ style, onPress, children }: { style: StyleProp<ViewStyle>; onPress?: () => void; children?: ReactNode }) {
  if (!onPress) return <View style={style}>{children}</View>;
  // A long press lifts the row. Handled here too, it doesn't end as a tap when the finger lets go.
  return (
    <Press activeOpacity={0.5} delayLongPress={LIFT_MS - 100} style={style} onPress={() => onPress()} onLongPress={ignore}>
      {children}
    </Press>
  );
}

/** The swipe buttons of every row but an action's. */
export function useCopyAndDelete<Item extends Keyed>(list: ItemList<Item>, item: Item): SwipeAction[] {
  const t = useText();
  return [
    { text: t('copy'), type: 'primary', onPress: () => list.copy(item) },
    { text: t('delete'), type: 'delete', onPress: () => list.remove(item) },
  ];
}

const useStyles = makeStyles(colors, (theme, size) => ({
  row: {
    height: size(ROW_HEIGHT),
    paddingRight: size(30),
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.listLine,
    userSelect: 'none',
  },
  // Two lines of a tall script and a description need more room. Only actions, which are never wide, must be equally high.
  tallRow: { height: 'auto', minHeight: size(ROW_HEIGHT), paddingVertical: size(12) },
  outline: { alignItems: 'center', gap: size(20) },
  // The room that a long name takes must not be missing beside it, so it gives way first.
  subject: { minWidth: size(260), flexShrink: 1000, flexDirection: 'row', alignItems: 'center' },
  dotted: { minWidth: size(282) },
  wide: { flex: 1, paddingRight: size(20) },
  dot: { width: size(12), height: size(12), marginRight: size(10), borderRadius: size(6), backgroundColor: theme.notOnGateway },
  onGateway: { backgroundColor: theme.onGateway },
  icon: { width: size(60), marginRight: size(20), alignItems: 'center' },
  words: { flexShrink: 1, gap: size(6) },
  wideWords: { flex: 1, gap: size(4) },
  name: { fontSize: size(28), color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
  gone: { color: theme.refuseTextColor },
}));
