import { Button } from '#/common/button/Button';
import { makeStyles } from '#/theme/theme';

/** The main button of a film's page, such as "Watch" or "Download". */
export function WatchButton({ label, onPress }: { label: string; onPress: () => void }) {
  const styles = useStyles();
  return <Button label={label} style={styles.key} onPress={onPress} />;
}

const useStyles = makeStyles((_, size) => ({ key: { width: 'auto', minWidth: size(220), alignSelf: 'flex-start' } }));
