import { useState } from 'react';
import { Text, View } from 'react-native';
import { Answers } from '#/common/ask/Answers';
import { pickPositions } from '#/common/ask/pickPositions';
import { Sheet } from '#/common/ask/Sheet';
import { show } from '#/common/ask/show';
import { toast } from '#/common/ask/toast';
import { LabeledInput } from '#/common/input/LabeledInput';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { sourceTypes as types } from './shared/choices';
import { clampSourceIndex } from './shared/clampSourceIndex';

type Source = { type: string; index: string };

/** Asks for a kind of input and its number. `current` may be empty. The kind's wheel opens above the box. */
export const askTcpSource = (current: Source) =>
  show<Source>((close) => <TcpSourceDialog current={current} onAnswer={close} />, { leave: 0 }).answer;

function TcpSourceDialog({ current, onAnswer }: { current: Source; onAnswer: (source?: Source) => void }) {
  const styles = useStyles();
  const t = useText();
  const [type, setType] = useState(types.includes(current.type) ? current.type : types[0]!);
  const [index, setIndex] = useState(clampSourceIndex(current.index) || '1');

  async function chooseType() {
    const [place = -1] = (await pickPositions(t('input_source_setting'), [types.indexOf(type)], types)) ?? [];
    setType(types[place] ?? type);
  }
  function confirm() {
    if (index) onAnswer({ type, index });
    else toast(t('please_enter_named', { value1: t('索引') }), 'center');
  }
  const answers = <Answers okText={t('ok1')} onOk={confirm} onCancel={() => onAnswer()} />;
  return (
    <Sheet name={t('input_source_settings')} place="centre" footer={answers}>
      <Text role="heading" style={styles.title}>
        {t('input_source_settings')}
      </Text>
      <View style={styles.box}>
        <ListSettingItem title={t('输入源选择')} value={type} arrow="down" onPress={() => void chooseType()} />
        <LabeledInput
          label={t('输入源索引')}
          value={index}
          placeholder="1-9999"
          keyboardType="number-pad"
          style={styles.number}
          onChangeText={(text) => setIndex(clampSourceIndex(text))}
        />
      </View>
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  title: { paddingVertical: size(36), textAlign: 'center', fontSize: size(30), fontWeight: '500', color: theme.titleTextColor },
  box: {
    marginHorizontal: size(28),
    marginBottom: size(36),
    paddingLeft: size(28),
    borderRadius: size(18),
    backgroundColor: theme.dialogInputBg,
  },
  number: { textAlign: 'right' },
}));
