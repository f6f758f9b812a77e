import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { RowButton } from '#/common/button/RowButton';
import { StopPropagationBox } from '#/common/button/StopPropagationBox';
import { toast } from '#/common/overlay/toast';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

const kinds = ['main', 'quiet', 'danger', 'next', 'login'] as const;

export default function Buttons() {
  const styles = useStyles();
  return (
    <>
      <Sample name="Button, by kind">
        {kinds.map((kind) => (
          <Button key={kind} kind={kind} label={kind} onPress={() => toast(kind)} />
        ))}
      </Sample>
      <Sample name="Button, small and dimmed">
        <Button small label="small" onPress={() => toast('small')} />
        <Button dimmed disabled label="dimmed" onPress={() => toast('dimmed')} />
      </Sample>
      <Sample name="RowButton, plain, quiet, filled">
        <View style={styles.row}>
          {[{}, { quiet: true }, { filled: true }, { filled: true, quiet: true }].map((look, index) => (
            <RowButton key={index} {...look} label={`row ${index + 1}`} onPress={() => toast(`row ${index + 1}`)} />
          ))}
        </View>
      </Sample>
      <Sample name="StopPropagationBox, on a card that can be pressed">
        <Press role="group" aria-label="card" style={styles.card} onPress={() => toast('card')} onLongPress={() => toast('card held')}>
          <StopPropagationBox
            text="key"
            opacity={0.5}
            boxStyle={styles.key}
            textStyle={styles.word}
            onClick={() => toast('key')}
            onLongPress={() => toast('key held')}
          />
        </Press>
      </Sample>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: size(16) },
  card: { alignSelf: 'center', width: size(330), padding: size(30), borderRadius: size(30), backgroundColor: theme.listCard },
  key: { width: size(70), height: size(70), borderRadius: size(35) },
  word: { fontSize: size(22), color: theme.textDefault },
}));
