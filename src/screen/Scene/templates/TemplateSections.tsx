import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { useText, type TextKey } from '#/locales/text';
import type { SceneTemplateForm, SceneTemplateState, SceneTemplateTimeItem } from '#/service/ai.types';
import { makeStyles } from '#/theme/theme';
import { FromType, TimeType } from '../editor/form/enums';
import { rowsOf, type Row } from './form';
import { TemplateRow, TemplateTimeRow, type RowActions } from './TemplateRow';

/** A time entry without a type is a schedule in the scene itself, and a period in a sub-state. */
const timesOf = ({ timeList = [] }: SceneTemplateState, type: number, untyped: number) =>
  timeList.filter(({ valType = untyped }) => valType === type);

export function TemplateSections({ form, ...actions }: RowActions & { form: SceneTemplateForm }) {
  const { Schedule, Period } = TimeType;
  return (
    <>
      <Section
        title="trigger_conditions"
        times={timesOf(form, Schedule, Schedule)}
        rows={rowsOf(form.dataList, FromType.Trigger)}
        {...actions}
      />
      {[form, ...(form.children ?? [])].map((state, index) => (
        <Fragment key={index}>
          <Section
            title="additional_condition"
            note={state.statusCheckType === 2 ? 'all_satisfied' : 'any_satisfaction'}
            times={timesOf(state, Period, state === form ? Schedule : Period)}
            rows={rowsOf(state.dataList, FromType.Condition)}
            {...actions}
          />
          <Section title="execute_action" times={[]} rows={rowsOf(state.dataList, FromType.Action)} {...actions} />
        </Fragment>
      ))}
    </>
  );
}

type Props = RowActions & { title: TextKey; note?: TextKey; times: SceneTemplateTimeItem[]; rows: Row[] };

function Section({ title, note, times, rows, ...actions }: Props) {
  const styles = useStyles();
  const t = useText();
  if (times.length + rows.length === 0) return null;
  return (
    <Card role="region" aria-label={t(title)}>
      <View style={styles.head}>
        <Text style={styles.title}>{t(title)}</Text>
        {note ? <Text style={styles.note}>{t(note)}</Text> : null}
      </View>
      {times.map((entry, index) => (
        <TemplateTimeRow key={index} entry={entry} />
      ))}
      {rows.map((row, index) => (
        <TemplateRow key={index} row={row} section={rows} {...actions} />
      ))}
    </Card>
  );
}

const useStyles = makeStyles((theme, size) => ({
  head: { height: size(100), paddingRight: size(30), flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: size(28), fontWeight: '500', color: theme.listTextMain },
  note: { fontSize: size(24), color: theme.listTextSub },
}));
