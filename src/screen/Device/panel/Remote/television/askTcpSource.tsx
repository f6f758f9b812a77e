import { Text, View } from 'react-native';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { DialogButtons } from '#/common/overlay/DialogButtons';
import { pickPositions } from '#/common/overlay/pickPositions';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { sourceTypes as types, useTcpSource, type TcpSource } from './shared/useTcpSource';

/** Asks for a kind of input and its number. `current` may be empty. The kind's wheel opens above the box. */
export const askTcpSource = (current: TcpSource) =>
  show<TcpSource>((close) => <TcpSourceDialog current={current} onAnswer={close} />, { leave: 0 }).answer;

function TcpSourceDialog({ current, onAnswer }: { current: TcpSource; onAnswer: (source?: TcpSource) => void }) {
  const styles = useStyles();
  const t = useText();
  const { type, setType, numberField, confirm } = useTcpSource(current, onAnswer);

  async function chooseType() {
    const [place = -1] = (await pickPositions(t('input_source_setting'), [types.indexOf(type)], types)) ?? [];
    setType(types[place] ?? type);
  }
  const answers = <DialogButtons okText={t('ok1')} onOk={confirm} onCancel={() => onAnswer()} />;
  return (
    <Sheet name={t('input_source_settings')} position="centre" footer={answers}>
      <Text role="heading" style={styles.title}>
        {t('input_source_settings')}
      </Text>
      <View style={styles.box}>
        <ListSettingItem title={t('输入源选择')} value={type} arrow="down" onPress={() => void chooseType()} />
        {numberField}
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
}));
