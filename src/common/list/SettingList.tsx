import { Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { PageBody } from '../page/PageBody';
import { Card } from './Card';
import { ListSettingItem, type Props as RowProps } from './ListSettingItem';

export type Absent = false | null | undefined;

/** What a row says, or an element for one of another kind (`SliderCell`, `LabeledInput`, `SwipeRow`). */
export type SettingRow = RowProps | ReactElement | Absent;

/** A card of rows. `note` stands under it. One without any row is left out, with its title. */
export type SettingGroup = { title?: string; note?: string; rows: readonly SettingRow[] };

type Props = {
  /** An element draws cards of its own. */
  groups: readonly (SettingGroup | ReactElement | Absent)[];
  /** Below the cards: the page's button. */
  children?: ReactNode;
  /** How many cards the left one of two columns has. Without it, half of them. */
  onLeft?: number;
};

const isGroup = (group: SettingGroup | ReactElement): group is SettingGroup => !isValidElement(group);

/** The body of a settings page: `groups={[{ rows: [{ title, value, onPress }, isOwner && { title, toggle }] }]}`. */
export function SettingList({ groups, children, onLeft }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const cards = groups.flatMap((group, index) => {
    if (!group) return [];
    if (!isGroup(group)) return [<Fragment key={index}>{group}</Fragment>];
    return group.rows.some(Boolean) ? [<SettingCard key={index} {...group} />] : [];
  });
  return (
    <PageBody>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: bottom + size(40) }}>
        <CardColumns cards={cards} onLeft={onLeft}>
          {children ? <View style={styles.foot}>{children}</View> : null}
        </CardColumns>
      </ScrollView>
    </PageBody>
  );
}

/** Cards one below the other, on a tablet in two columns. Its children stand below the last card. */
export function CardColumns({ cards, children, onLeft }: Pick<Props, 'children' | 'onLeft'> & { cards: readonly ReactElement[] }) {
  const styles = useStyles();
  const isWide = useIsWide();
  // By count, not by height: a row that unfolds must not send its card to the other side.
  const first = isWide && cards.length > 1 ? (onLeft ?? Math.ceil(cards.length / 2)) : 0;
  return (
    <View style={isWide && styles.columns}>
      {first > 0 ? <View style={[styles.column, styles.left]}>{cards.slice(0, first)}</View> : null}
      <View style={isWide && styles.column}>
        {cards.slice(first)}
        {children}
      </View>
    </View>
  );
}

export function SettingCard({ title, note, rows }: SettingGroup) {
  const styles = useStyles();
  const first = rows.findIndex(Boolean);
  if (first < 0) return null;
  return (
    <View>
      {title ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      <Card style={title ? styles.titled : null}>
        {rows.map((row, index) =>
          row ? (
            <View key={(isValidElement(row) && row.key) || index} style={index > first && styles.line}>
              {isValidElement(row) ? row : <ListSettingItem {...(row as RowProps)} />}
            </View>
          ) : null,
        )}
      </Card>
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  columns: { flexDirection: 'row', justifyContent: 'center' },
  // Each is as wide as a phone, less a side safe area; their margins overlap, which leaves 20 between two cards.
  column: { width: size(750), flexShrink: 1, marginHorizontal: -size(18) },
  // The other column's margin would cover the ends of its rows.
  left: { zIndex: 1 },
  title: { marginTop: size(36), marginHorizontal: size(58), fontSize: size(28), color: theme.title },
  titled: { marginTop: size(16) },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: theme.listLine },
  note: { marginTop: size(16), marginHorizontal: size(58), fontSize: size(24), lineHeight: size(34), color: theme.listTextSub },
  foot: { marginTop: size(50), gap: size(20) },
}));
