import { toggled } from '#/common/input/toggled';
import { TickRow } from '#/screen/Pick/records/TickRow';
import { makeStyles } from '#/theme/theme';

type Props = {
  name: string | undefined;
  /** What the row stands for. It is ticked when all of them are chosen. */
  ids: string[];
  chosen: string[];
  onChange: (chosen: string[]) => void;
  indented?: boolean;
};

/** A row of a card that ticks one thing, or a group of them. */
export function IdsTick({ name, ids, chosen, onChange, indented }: Props) {
  const styles = useStyles();
  const missing = ids.filter((id) => !chosen.includes(id));
  const on = ids.length > 0 && missing.length === 0;
  const flip = () => onChange((on ? ids : missing).reduce((next, id) => toggled(next, id), chosen));
  return <TickRow name={name} on={on} style={indented && styles.indented} onPress={flip} />;
}

const useStyles = makeStyles((_, size) => ({ indented: { paddingLeft: size(30) } }));
