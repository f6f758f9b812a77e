import { Card } from '#/common/list/Card';
import { ListSettingItem, type Props } from '#/common/list/ListSettingItem';
import { makeStyles } from '#/theme/theme';

/** A row that is a card of its own, to stand among `SliderCell` and `InputCell`. */
export function CommonCell({ style, ...row }: Props) {
  const styles = useStyles();
  return (
    <Card style={style}>
      <ListSettingItem titleStyle={styles.text} valueStyle={styles.text} {...row} />
    </Card>
  );
}

const useStyles = makeStyles((_, size) => ({ text: { fontSize: size(30) } }));
