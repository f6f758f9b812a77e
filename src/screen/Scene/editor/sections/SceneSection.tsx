import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { Card } from '#/common/list/Card';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { checkTypeText, selectStatusCheckType } from '../form/wheels';

type Add = { addLabel: string; onAdd: () => void };

type Props = Add & {
  title: string;
  /** A whole row under the items in place of the plus beside the title. */
  addsBelow?: boolean;
  /** Stands before the plus. */
  selector?: ReactNode;
  children: ReactNode;
};

/** A card of triggers, additional conditions or actions. */
export function SceneSection({ title, addLabel, addsBelow, selector, onAdd, children }: Props) {
  const styles = useStyles();
  return (
    <Card role="region" aria-label={title}>
      <View style={styles.head}>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {selector}
        {addsBelow ? null : (
          <Press aria-label={addLabel} style={styles.plusKey} onPress={() => onAdd()}>
            <Plus />
          </Press>
        )}
      </View>
      {children}
      {addsBelow ? <SceneAddButton addLabel={addLabel} onAdd={onAdd} /> : null}
    </Card>
  );
}

/** A row that adds an item. Its children stand at its right end. */
export function SceneAddButton({ addLabel, onAdd, children }: Add & { children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.addRow}>
      <Press activeOpacity={0.5} style={styles.add} onPress={() => onAdd()}>
        <Plus />
        <Text numberOfLines={2} style={styles.addLabel}>
          {addLabel}
        </Text>
      </Press>
      {children}
    </View>
  );
}

/** Whether any or all of the additional conditions must hold. */
export function CheckTypeSelector({ value = 1, onChange }: { value?: number; onChange: (statusCheckType: number) => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const text = checkTypeText(t, value);
  return (
    <Press
      aria-label={`${t('select_condition')}: ${text}`}
      activeOpacity={0.5}
      style={styles.selector}
      onPress={() => selectStatusCheckType(value, onChange)}
    >
      <Text style={styles.selected}>{text}</Text>
      <AppIcon name="common_down" size={size(30)} color={theme.listTextRightIcon} />
    </Press>
  );
}

function Plus() {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <View style={styles.plus}>
      <AppIcon name="common_add" size={size(34)} color={theme.cardBackground} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  head: { minHeight: size(100), flexDirection: 'row' },
  title: { flex: 1, alignSelf: 'center', fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  plusKey: { paddingLeft: size(16), paddingRight: size(28), justifyContent: 'center' },
  plus: {
    width: size(44),
    height: size(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(22),
    backgroundColor: theme.logo,
  },
  addRow: {
    minHeight: size(100),
    paddingRight: size(30),
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.listLine,
  },
  add: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: size(16) },
  addLabel: { flexShrink: 1, fontSize: size(30), color: theme.listTextMain },
  selector: { paddingHorizontal: size(12), flexDirection: 'row', alignItems: 'center', gap: size(6) },
  selected: { fontSize: size(28), color: theme.listTextRight },
}));
