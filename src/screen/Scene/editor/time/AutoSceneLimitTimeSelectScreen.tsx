import { useState } from 'react';
import { SettingCard } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { wheelOf } from '#/common/overlay/pickerData';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { TimeCard } from '#/screen/Pick/time/TimeCard';
import { DayCircles, Weekdays } from '#/screen/Pick/time/Weekdays';
import { RepeatType, TimeType } from '../form/enums';
import { EditorScroll } from '../sections/EditorScroll';
import { DateList, dateRules } from './DateList';
import { draftOf, endsTooEarly, entryOf, lacksDays, withDays, withRule } from './draft';
import { monthDaysText } from './texts';

/** In the order of `repeatType`, which begins at 1. Only a period can have the last one. */
const ruleNames = ['everyday', 'weekly', 'monthly', 'annually', 'combined_specified_date', 'combined_specified_range'] as const;

const monthDays = wheelOf(31, (row) => ({ day: row + 1, label: String(row + 1) }));

/** Edits one schedule or effective period. */
export default function AutoSceneLimitTimeSelectScreen({ params }: { params: ParamsOf<'AutoSceneLimitTimeSelectScreen'> }) {
  const t = useText();
  const { item } = params;
  const [draft, setDraft] = useState(() => draftOf(item));
  useUnsavedDraft(draft);
  const answer = useAnswer<'AutoSceneLimitTimeSelectScreen'>();
  const { repeatType, days } = draft;
  const isPeriod = item.valType === TimeType.Period;
  const rules = ruleNames.map((key, index) => ({ label: t(key), value: index + 1 }));
  const dateRule = dateRules[repeatType];
  const setDays = (chosen: number[]) => setDraft(withDays(draft, chosen));
  useHeader({ onRight: save });

  function save() {
    if (lacksDays(draft)) toast(t('select_duplicate_date_tip'));
    else if (endsTooEarly(draft)) toast(t('开始时间不能大于结束时间'));
    else void answer(entryOf(item, draft));
  }

  async function chooseRule() {
    const chosen = await choose(t('repeat'), isPeriod ? rules : rules.slice(0, -1));
    if (chosen) setDraft((now) => withRule(now, chosen));
  }

  return (
    <EditorScroll>
      <TimeCard
        title={t(isPeriod ? 'combined_please_select_start_time' : 'select_time')}
        caption={isPeriod ? t('start_time') : undefined}
        value={draft.start}
        onChange={(start) => setDraft((now) => ({ ...now, start }))}
      />
      {isPeriod ? (
        <TimeCard
          title={t('combined_please_select_end_time')}
          caption={t('end_time')}
          value={draft.end}
          onChange={(end) => setDraft((now) => ({ ...now, end }))}
        />
      ) : null}
      <SettingCard rows={[{ title: t('repeat'), value: rules[repeatType - 1]?.label, onPress: () => void chooseRule() }]} />
      {repeatType === RepeatType.Weekly ? <Weekdays days={days} onChange={setDays} /> : null}
      {repeatType === RepeatType.Monthly ? (
        <DayCircles
          title={t('combined_monthly_repeat')}
          summary={monthDaysText(t, days)}
          offered={monthDays}
          days={days}
          onChange={setDays}
        />
      ) : null}
      {dateRule ? (
        <DateList rule={dateRule} isPeriod={isPeriod} dates={draft.dates} onChange={(dates) => setDraft((now) => ({ ...now, dates }))} />
      ) : null}
    </EditorScroll>
  );
}
