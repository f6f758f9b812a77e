import { useState } from 'react';
import { Text } from 'react-native';
import { Answers } from '#/common/ask/Answers';
import { Sheet } from '#/common/ask/Sheet';
import { show } from '#/common/ask/show';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toggled } from '#/common/input/toggled';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import { makeStyles } from '#/theme/theme';
import type { RowOption } from './rows';

type Question = {
  name: string;
  options: readonly RowOption[];
  ticked: readonly string[];
  /** The box stays open, with its ticks, unless this gives true. */
  save: (chosen: RowOption[]) => Promise<boolean>;
};

/** A box in the middle in which several options are ticked. Says whether a choice was saved. */
export const tickValues = (question: Question) =>
  show<true>((close) => <TickBox {...question} onClose={close} />, { slot: 'dialog' }).answer;

function TickBox({ name, options, ticked, save, onClose }: Question & { onClose: (saved?: true) => void }) {
  const styles = useStyles();
  const t = useText();
  const alone = useOneAtATime();
  const [values, setValues] = useState(ticked);

  async function confirm() {
    if (await save(options.filter(({ value }) => values.includes(value)))) onClose(true);
  }

  return (
    <Sheet titled place="centre" name={name} footer={<Answers okText={t('ok1')} onOk={() => alone(confirm)} onCancel={onClose} />}>
      {options.map(({ label, value }) => (
        <Press
          key={value}
          role="checkbox"
          aria-checked={values.includes(value)}
          style={styles.option}
          onPress={() => setValues(toggled(values, value))}
        >
          <Text style={styles.label}>{label}</Text>
          <Tick on={values.includes(value)} />
        </Press>
      ))}
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  option: { minHeight: size(92), paddingHorizontal: size(40), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  label: { flex: 1, fontSize: size(28), color: theme.textDefault },
}));
