import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles, ThemeProvider, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { PanelSheet, type Opened, type Tint } from './PanelSheet';

type Props = Opened & {
  name: string;
  options: readonly { name: string; value: string | number }[];
  currentValue?: string | number;
  /** Gets the marked value, which is the empty text when there was none and the user marked none. */
  confirm: (value: string) => void;
  tint?: Tint;
};

/** A list from below in which a tap only marks, and OK confirms. A new current value replaces the mark. */
export function FadeSelectModal({ name, visible, onClose, options, currentValue = '', confirm, tint }: Props) {
  const styles = useStyles();
  const { scheme } = useTheme();
  const start = visible ? String(currentValue) : undefined;
  const [mark, setMark] = useState({ start, value: start });
  if (mark.start !== start) setMark({ start, value: start });
  const inside = tint ? 'dark' : scheme;

  function accept() {
    confirm(mark.value ?? '');
    onClose();
  }

  const footer = (
    <ThemeProvider scheme={inside}>
      <Answers onCancel={onClose} onOk={accept} />
    </ThemeProvider>
  );
  return (
    <PanelSheet name={name} visible={visible} onClose={onClose} tint={tint} footer={footer} style={styles.sheet}>
      <ThemeProvider scheme={inside}>
        <View role="radiogroup">
          {options.map(({ name: label, value }) => (
            <Row key={value} label={label} marked={String(value) === mark.value} onPress={() => setMark({ start, value: String(value) })} />
          ))}
        </View>
      </ThemeProvider>
    </PanelSheet>
  );
}

function Row({ label, marked, onPress }: { label: string; marked: boolean; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Press role="radio" aria-checked={marked} style={[styles.row, marked && styles.marked]} onPress={onPress}>
      <Text style={[styles.label, marked && styles.strong]}>{label}</Text>
    </Press>
  );
}

function Answers({ onCancel, onOk }: { onCancel: () => void; onOk: () => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View style={styles.answers}>
      <Press style={[styles.row, styles.half]} onPress={() => onCancel()}>
        <Text style={[styles.label, styles.cancel]}>{t('cancel')}</Text>
      </Press>
      <Press style={[styles.row, styles.half]} onPress={() => onOk()}>
        <Text style={[styles.label, styles.strong]}>{t('ok1')}</Text>
      </Press>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  sheet: { backgroundColor: theme.choiceSheet },
  row: { minHeight: size(100), paddingHorizontal: size(30), justifyContent: 'center' },
  marked: { backgroundColor: theme.markedRow },
  label: { textAlign: 'center', fontSize: size(30), color: theme.textDefault },
  strong: { fontWeight: '500' },
  answers: { flexDirection: 'row', backgroundColor: theme.answerRow },
  half: { flex: 1 },
  cancel: { color: theme.cancelInk },
}));
