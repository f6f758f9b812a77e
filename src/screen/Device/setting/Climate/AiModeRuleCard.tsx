import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { SettingCard } from '#/common/list/SettingList';
import { SwipeRow, type SwipeAction } from '#/common/list/SwipeRow';
import { pickPositions } from '#/common/overlay/pickPositions';
import { joinWords } from '#/core/format/words';
import { daysOf, HOUR, newStage, repeatDaysOf, shownTimes, stageTimeText, twoDigits } from '#/device/climateRules';
import { useText } from '#/locales/text';
import { DayChips } from '#/screen/Pick/time/Weekdays';
import type { AiModeRule, AiModeStage } from '#/service/aiMode';
import { makeStyles, useTheme } from '#/theme/theme';
import { changedAt, stageRows, wheelRow, type ChangeStage } from './stageRows';
import { askName, type RuleSetEditor } from './useRuleSet';

type Props = {
  editor: RuleSetEditor;
  rule: AiModeRule;
  onChange: (change: (rule: AiModeRule) => Partial<AiModeRule>) => void;
  onDelete: () => void;
};

/** One rule: its days and its stages. Folded, a swipe renames or deletes it. */
export function AiModeRuleCard({ editor, rule, onChange, onDelete }: Props) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const [expanded, setExpanded] = useState(true);
  const { device, readOnly } = editor;
  const changeStages = (change: (stages: AiModeStage[]) => AiModeStage[]) => onChange(({ times }) => ({ times: change(times) }));

  function addStage() {
    const now = Date.now();
    changeStages((stages) => [...stages, newStage(device, stages, now)]);
  }

  async function rename() {
    const ruleName = await askName(rule.ruleName);
    if (ruleName !== undefined) onChange(() => ({ ruleName }));
  }

  const actions: SwipeAction[] = [
    { text: t('edit'), type: 'primary', onPress: () => void rename() },
    { text: t('delete'), type: 'delete', onPress: onDelete },
  ];
  const header = (
    <SwipeRow key="header" name={rule.ruleName} right={expanded || readOnly ? [] : actions}>
      <Press aria-expanded={expanded} activeOpacity={0.5} onPress={() => setExpanded(!expanded)}>
        <ListSettingItem title={rule.ruleName} titleStyle={styles.name}>
          <AppIcon name="common_next" size={size(30)} color={theme.listTextRightIcon} style={expanded && styles.turned} />
        </ListSettingItem>
      </Press>
    </SwipeRow>
  );
  if (!expanded) return <SettingCard rows={[header]} />;

  const days = (
    <View key="days" role="group" aria-label={t('规则重复日期')}>
      <Text style={styles.label}>{t('规则重复日期')}</Text>
      <DayChips
        days={daysOf(rule.repeatDays)}
        onChange={readOnly ? undefined : (chosen) => onChange(() => ({ repeatDays: repeatDaysOf(chosen) }))}
      />
    </View>
  );
  const stages = rule.times.map((stage, index) => (
    <Stage
      key={`stage ${index}`}
      editor={editor}
      stage={stage}
      onChange={readOnly ? undefined : (change) => changeStages((all) => changedAt(all, index, () => change))}
      onDelete={() => changeStages((all) => all.filter((other) => other !== stage))}
    />
  ));
  return (
    <SettingCard
      rows={[
        header,
        days,
        ...stages,
        !readOnly && { title: t('添加规则时间'), picture: 'common/addlist', arrow: false, onPress: addStage },
      ]}
    />
  );
}

type StageProps = {
  editor: RuleSetEditor;
  stage: AiModeStage;
  /** Without it the stage only shows. */
  onChange?: ChangeStage;
  onDelete: () => void;
};

function Stage({ editor, stage, onChange, onDelete }: StageProps) {
  const styles = useStyles();
  const t = useText();

  async function pickTimes() {
    const hoursFrom = (first: number) => Array.from({ length: 24 }, (_, hour) => joinWords(twoDigits(first + hour), t('hour')));
    const { start, end } = shownTimes(stage);
    const shown = [Math.floor(start / HOUR), Math.floor(end / HOUR) - 1];
    const [from, to] = (await pickPositions(t('combined_select_time_range'), shown, [hoursFrom(0), hoursFrom(1)])) ?? [];
    if (from !== undefined && to !== undefined) onChange?.({ startTime: from * HOUR, endTime: (to + 1) * HOUR });
  }

  const strategy = {
    title: t('控制策略'),
    prompt: t('combined_set_control_strategy'),
    options: (['eco', 'comfort'] as const).map((value) => ({ value, label: t(value) })),
    current: stage.strategy,
  };
  const rows = [
    { title: t('phase_time'), value: stageTimeText(stage), onPress: onChange && (() => void pickTimes()) },
    ...stageRows(editor, stage, onChange, t),
    ...(editor.form?.showStrategy ? [wheelRow(strategy, onChange && ((value) => onChange({ strategy: value })))] : []),
  ];
  return (
    <View role="group" aria-label={stageTimeText(stage)} style={styles.stage}>
      {rows.map((row, index) => (
        <ListSettingItem key={row.title} {...row} topLine={index > 0} style={styles.row} />
      ))}
      {onChange ? (
        <Press activeOpacity={0.5} style={styles.delete} onPress={() => onDelete()}>
          <Text style={styles.deleteText}>{t('delete')}</Text>
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  name: { fontWeight: '500' },
  turned: { transform: [{ rotate: '90deg' }] },
  label: { marginTop: size(30), fontSize: size(24), color: theme.listTextSub },
  stage: {
    marginVertical: size(24),
    marginRight: size(30),
    paddingLeft: size(24),
    borderRadius: size(20),
    backgroundColor: theme.background,
  },
  row: { minHeight: size(88), paddingRight: size(20) },
  delete: { height: size(88), justifyContent: 'center', borderTopWidth: StyleSheet.hairlineWidth, borderColor: theme.listLine },
  deleteText: { fontSize: size(28), color: theme.refuseTextColor },
}));
