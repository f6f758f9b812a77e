import { useState } from 'react';
import { Text, View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { Sheet } from './Sheet';
import { show } from './show';

type Section = { title: string; explain: string };
type Question<T> = {
  name: string;
  /** Stands under the name. */
  desc?: string;
  options: readonly { title: string; explain?: string; value: T }[];
  start: T;
};

/** A choice whose answers each need a sentence. Undefined when the user leaves without OK. */
export const chooseExplained = <T,>(question: Question<T>) =>
  show<T>((close) => <Choice {...question} onAnswer={close} />, { slot: 'dialog' }).answer;

/** What a row's help mark opens. */
export const showHelp = (name: string, sections: readonly Section[]) =>
  show((close) => <Help name={name} sections={sections} onClose={close} />, { slot: 'dialog' }).answer;

function Choice<T>({ name, desc, options, start, onAnswer }: Question<T> & { onAnswer: (answer?: T) => void }) {
  const styles = useStyles();
  const [chosen, setChosen] = useState(start);
  return (
    <Sheet name={name} footer={<PopupFooter type="double" okPress={() => onAnswer(chosen)} cancelPress={() => onAnswer()} />}>
      <Text role="heading" style={[styles.title, styles.question]}>
        {name}
      </Text>
      {desc ? <Text style={[styles.text, styles.desc]}>{desc}</Text> : null}
      <View role="radiogroup" aria-label={name}>
        {options.map(({ title, explain, value }, index) => {
          const on = value === chosen;
          return (
            <Press
              key={index}
              role="radio"
              aria-checked={on}
              style={[styles.option, !explain && styles.low, on && styles.on]}
              onPress={() => setChosen(value)}
            >
              <View style={styles.words}>
                <Text style={[styles.label, on && styles.onLabel]}>{title}</Text>
                {explain ? <Text style={styles.reason}>{explain}</Text> : null}
              </View>
              <CommonImage name={on ? 'common/selected' : 'common/unselect'} style={styles.tick} />
            </Press>
          );
        })}
      </View>
    </Sheet>
  );
}

function Help({ name, sections, onClose }: { name: string; sections: readonly Section[]; onClose: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const header = (
    <View style={styles.head}>
      <Text role="heading" style={[styles.title, styles.words]}>
        {name}
      </Text>
      <Press aria-label={t('close_sheet')} hitSlop={size(24)} onPress={() => onClose()}>
        <AppIcon name="common_del" size={size(40)} color={theme.text9} />
      </Press>
    </View>
  );
  return (
    <Sheet name={name} header={header} style={styles.help}>
      {sections.map(({ title, explain }) => (
        <View key={title} style={styles.section}>
          <Text style={styles.heading}>{title}</Text>
          <Text style={styles.text}>{explain}</Text>
        </View>
      ))}
    </Sheet>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  title: { fontSize: size(30), fontWeight: '500', color: theme.dialogTitleColor },
  question: { margin: size(40), textAlign: 'center' },
  option: {
    minHeight: size(140),
    marginHorizontal: size(30),
    marginBottom: size(20),
    padding: size(28),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(20),
    borderRadius: size(20),
    borderWidth: size(2),
    borderColor: 'transparent',
    backgroundColor: theme.explainCard,
  },
  low: { minHeight: size(106) },
  desc: { marginTop: -size(24), marginBottom: size(30), marginHorizontal: size(40), textAlign: 'center' },
  on: { borderColor: theme.logo, backgroundColor: theme.chosenTint },
  words: { flex: 1, gap: size(8) },
  label: { fontSize: size(28), lineHeight: size(36), color: theme.textDefault },
  onLabel: { color: theme.musicTabSelectText },
  reason: { fontSize: size(22), lineHeight: size(32), color: theme.listTextSub },
  tick: { width: size(36), height: size(36) },
  help: { backgroundColor: theme.cardBackground },
  head: { minHeight: size(48), margin: size(30), marginTop: size(36), marginBottom: size(24), flexDirection: 'row', alignItems: 'center' },
  section: { marginBottom: size(40), marginLeft: size(50), marginRight: size(30), gap: size(12) },
  heading: { fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
  text: { fontSize: size(24), lineHeight: size(34), color: theme.listTextSub },
}));
