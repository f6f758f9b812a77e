import { CommonImage } from '#/common/display/CommonImage';
import { makeStyles } from '#/theme/theme';

/** Screen readers skip it, because the control around it has the state. */
export function Tick({ on }: { on: boolean }) {
  const styles = useStyles();
  return <CommonImage name={on ? 'common/selected' : 'common/unselect'} style={styles.tick} />;
}

const useStyles = makeStyles((_, size) => ({ tick: { width: size(40), height: size(40) } }));
