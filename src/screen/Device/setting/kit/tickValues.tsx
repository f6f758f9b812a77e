import { useState } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { AppIcon } from '#/common/display/AppIcon';
import { toggled } from '#/common/input/toggled';
import { DialogButtons } from '#/common/overlay/DialogButtons';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { TickRow } from '#/screen/Pick/records/TickRow';
import { makeStyles, useTheme } from '#/theme/theme';
import type { RowOption } from './rows';

type Question = {
  name: string;
  options: readonly RowOption[];
  ticked: readonly string[];
  /** The box stays open, with its ticks, unless this gives true. */
  save: (chosen: RowOption[]) => Promise<boolean>;
  /** The button beside a ticked option, which closes the box. `chosen` are the ticked ones. */
  rename?: (option: RowOption, chosen: RowOption[]) => void;
};

/** A box in the middle in which several options are ticked. Says whether a choice was saved. */
export const tickValues = (question: Question) =>
  show<true>((close) => <TickBox {...question} onClose={close} />, { slot: 'dialog' }).answer;

function TickBox({ name, options, ticked, save, rename, onClose }: Question & { onClose: (saved?: true) => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const oneAtATime = useOneAtATime();
  const [values, setValues] = useState(ticked);

  const chosen = options.filter(({ value }) => values.includes(value));

  async function confirm() {
    if (await save(chosen)) onClose(true);
  }

  function edit(option: RowOption) {
    onClose();
    rename?.(option, chosen);
  }

  return (
    <Sheet
      titled
      position="centre"
      name={name}
      footer={<DialogButtons okText={t('ok1')} onOk={() => oneAtATime(confirm)} onCancel={onClose} />}
    >
      {options.map((option) => {
        const { label, value } = option;
        const isTicked = values.includes(value);
        return (
          <View key={value} style={styles.row}>
            <TickRow name={label} on={isTicked} style={styles.option} onPress={() => setValues(toggled(values, value))} />
            {rename && isTicked ? (
              <Press aria-label={`${t('edit')}: ${label}`} hitSlop={size(20)} style={styles.edit} onPress={() => edit(option)}>
                <AppIcon name="common_edit" size={size(36)} color={theme.logo} />
              </Press>
            ) : null}
          </View>
        );
      })}
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  edit: { paddingRight: size(40) },
  option: { flex: 1, minHeight: size(92), paddingHorizontal: size(40) },
}));
