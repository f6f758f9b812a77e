import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { PlainInput } from '#/common/input/PlainInput';
import { choose } from '#/common/overlay/choose';
import { pickPositions } from '#/common/overlay/pickPositions';
import { dateUnit } from '#/locales/language';
import { useText, type TextKey } from '#/locales/text';
import type { SceneAssignDate } from '#/service/ai.types';
import { makeStyles, useTheme } from '#/theme/theme';
import { RepeatType } from '../form/enums';
import { SceneSection } from '../sections/SceneSection';
import { annualWheels, dateWheels } from './dateWheels';
import { calendarDate } from './texts';

type Rule = { title: TextKey; startHint: TextKey; blank: SceneAssignDate; annual?: boolean; hasEnd: (isPeriod: boolean) => boolean };

const single = { timeStart: '', timeName: '', type: 0 };

export const dateRules: Partial<Record<number, Rule>> = {
  [RepeatType.Annually]: {
    title: 'combined_annually_repeat',
    startHint: 'combined_begin_date',
    blank: single,
    annual: true,
    hasEnd: (isPeriod) => isPeriod,
  },
  [RepeatType.Dates]: { title: 'combined_specified_date', startHint: 'date', blank: single, hasEnd: () => false },
  [RepeatType.Ranges]: {
    title: 'combined_specified_range',
    startHint: 'combined_begin_date',
    blank: { timeStart: '', timeEnd: '', timeName: '' },
    hasEnd: () => true,
  },
};

type Props = { rule: Rule; isPeriod: boolean; dates: SceneAssignDate[]; onChange: (dates: SceneAssignDate[]) => void };

/** The dates of an annual entry, of single dates or of ranges. */
export function DateList({ rule, isPeriod, dates, onChange }: Props) {
  const t = useText();
  return (
    <SceneSection addsBelow title={t(rule.title)} addLabel={t('add')} onAdd={() => onChange([...dates, rule.blank])}>
      {dates.map((date, index) => (
        <DateRow
          // A removal starts all rows afresh, so that no row takes over its neighbour's label field.
          key={`${index}/${dates.length}`}
          rule={rule}
          hasEnd={rule.hasEnd(isPeriod)}
          date={date}
          onChange={(fields) => onChange(dates.map((each, position) => (position === index ? { ...each, ...fields } : each)))}
          onRemove={() => onChange(dates.filter((_, position) => position !== index))}
        />
      ))}
    </SceneSection>
  );
}

type RowProps = {
  rule: Rule;
  hasEnd: boolean;
  date: SceneAssignDate;
  onChange: (fields: Partial<SceneAssignDate>) => void;
  onRemove: () => void;
};

function DateRow({ rule: { annual, startHint }, hasEnd, date, onChange, onRemove }: RowProps) {
  const styles = useStyles();
  const { theme } = useTheme();
  const t = useText();
  const [typesLabel, setTypesLabel] = useState(false);

  async function pickDate(field: 'timeStart' | 'timeEnd') {
    const [year = '', month = '', day = ''] = (['year', 'month', 'day'] as const).map((key) => dateUnit(t(key)));
    const words: Parameters<typeof dateWheels>[0] = { year, month, day, calendars: [t('scene_yangli'), t('scene_longli')] };
    const { data, start, resultAt } = annual ? annualWheels(words, date[field], date.lunarTag) : dateWheels(words, date[field]);
    const rows = await pickPositions(t('select_date'), start, data);
    if (rows) onChange({ ...resultAt(rows).fields, [field]: resultAt(rows).date });
  }

  async function chooseLabel() {
    const options = (['festival', 'anniversary', 'combined_custom_label'] as const).map((value) => ({ value, label: t(value) }));
    const chosen = await choose(t('label'), options, { lingers: true });
    if (chosen === 'combined_custom_label') setTypesLabel(true);
    else if (chosen) onChange({ timeName: t(chosen) });
  }

  const textOf = (text: string | undefined) => (text && annual ? calendarDate(t, text, date.lunarTag) : text);
  return (
    <View style={styles.row}>
      <Choice text={textOf(date.timeStart)} hint={t(startHint)} onPress={() => void pickDate('timeStart')} />
      {hasEnd ? (
        <>
          <Text style={styles.hint}>~</Text>
          <Choice text={textOf(date.timeEnd)} hint={t('combined_end_date')} onPress={() => void pickDate('timeEnd')} />
        </>
      ) : null}
      <View style={styles.label}>
        {annual && !typesLabel ? (
          <Choice text={date.timeName} hint={t('label')} onPress={() => void chooseLabel()} />
        ) : (
          <PlainInput
            aria-label={t('label')}
            autoFocus={typesLabel}
            maxLength={50}
            placeholder={t('please_enter_content')}
            placeholderTextColor={theme.timeListPlaceColor}
            value={date.timeName ?? ''}
            style={[styles.text, styles.field]}
            onChangeText={(timeName) => onChange({ timeName })}
          />
        )}
      </View>
      <Press aria-label={t('delete')} style={styles.remove} onPress={() => onRemove()}>
        <CommonImage name="common/clear" style={styles.clear} />
      </Press>
    </View>
  );
}

function Choice({ text, hint, onPress }: { text?: string; hint: string; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press activeOpacity={0.5} style={styles.choice} onPress={() => onPress()}>
      <Text numberOfLines={1} style={text ? styles.text : styles.hint}>
        {text || hint}
      </Text>
      {text ? null : <AppIcon name="common_down" size={size(28)} color={theme.listTextRightIcon} />}
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: {
    height: size(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: theme.listLine,
  },
  choice: { flexShrink: 1, height: size(100), flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: size(26), color: theme.timeListTextColor },
  hint: { fontSize: size(26), color: theme.timeListPlaceColor },
  label: { flex: 1, minWidth: size(110), flexDirection: 'row', justifyContent: 'flex-end' },
  field: { flex: 1, minWidth: 0, height: size(100), padding: 0, textAlign: 'right', outlineWidth: 0, outlineStyle: 'solid' },
  remove: { width: size(88), height: size(100), alignItems: 'center', justifyContent: 'center' },
  clear: { width: size(40), height: size(40) },
}));
