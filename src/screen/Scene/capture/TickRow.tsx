import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { toggled } from '#/common/input/toggled';
import { Tick } from '#/screen/Pick/records/Tick';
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
export function TickRow({ name, ids, chosen, onChange, indented }: Props) {
  const styles = useStyles();
  const missing = ids.filter((id) => !chosen.includes(id));
  const on = ids.length > 0 && missing.length === 0;
  const flip = () => onChange((on ? ids : missing).reduce((next, id) => toggled(next, id), chosen));
  return (
    <Press role="checkbox" aria-checked={on} activeOpacity={0.5} style={[styles.row, indented && styles.indented]} onPress={flip}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Tick on={on} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { height: size(100), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  indented: { paddingLeft: size(30) },
  name: { flex: 1, fontSize: size(28), color: theme.listTextMain },
}));
