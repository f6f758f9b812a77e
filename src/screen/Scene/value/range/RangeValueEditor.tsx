import { useState } from 'react';
import { Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { FunEditorFrame } from '../FunEditorFrame';
import type { FunEditorProps } from '../request';
import { RangeSlider } from './RangeSlider';
import { limitsOf, startEnds } from './rangeValue';

/** A low and a high end, as "20-80". */
export default function RangeValueEditor(props: FunEditorProps) {
  const styles = useStyles();
  const t = useText();
  const [ends, setEnds] = useState(() => startEnds(props));
  const names: [string, string] = [t('minimum_value'), t('maximum_value')];
  const text = ends.join('-');
  return (
    <FunEditorFrame
      saveText={t('ok1')}
      onSave={() => (ends[0] === ends[1] ? toast(t('combined_please_select_range')) : props.save(text, text))}
    >
      <Card style={styles.card}>
        <View style={styles.ends}>
          {ends.map((value, end) => (
            <Text key={end} style={styles.end}>{`${names[end]}：${value}`}</Text>
          ))}
        </View>
        <RangeSlider names={names} ends={ends} range={limitsOf(props)} onChange={setEnds} />
      </Card>
    </FunEditorFrame>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { paddingRight: size(30), paddingBottom: size(10) },
  ends: { height: size(100), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  end: { fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.listTextMain },
}));
