import { Text } from 'react-native';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';

/** What the machine does, under its picture. Parts without a text are left out. */
export function StatusLine({ texts, resting }: { texts: readonly string[]; resting: boolean }) {
  const styles = useStyles();
  const t = useText();
  const isOffline = usePageDevice().online === false;
  return (
    <Text role="status" style={[styles.line, (resting || isOffline) && styles.resting]}>
      {isOffline ? t('offline') : texts.filter(Boolean).join(' | ')}
    </Text>
  );
}

const useStyles = makeStyles((theme, size) => ({
  line: { minHeight: size(44), paddingHorizontal: size(28), textAlign: 'center', fontSize: size(30), color: theme.categoryRunOn },
  resting: { color: theme.listTextSub },
}));
