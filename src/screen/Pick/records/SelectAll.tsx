import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Tick } from './Tick';

export function SelectAll({ ticked, count, onPress }: { ticked: boolean; count: number; onPress: () => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <Press role="checkbox" aria-checked={ticked} style={styles.line} onPress={() => onPress()}>
      <Text style={styles.label}>{count > 0 ? t('select_all_count', { count }) : t('select_all')}</Text>
      <Tick on={ticked} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  // Its tick stands above those of the rows.
  line: { height: size(88), marginTop: -size(10), paddingHorizontal: size(58), flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
