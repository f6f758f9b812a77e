import { useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { NotLoaded } from '#/common/page/NotLoaded';
import { joinWords } from '#/core/format/words';
import { HOUR, newSleepRule, shownBand, sleepRefusal, temperatureList } from '#/device/climateRules';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import type { AiModeForm, AiModeStage } from '#/service/aiMode';
import { makeStyles, useTheme } from '#/theme/theme';
import { SettingRowsPage } from '../kit/SettingRows';
import { colors } from './colors';
import { bandFields, changedAt, stageRows, wheelRow } from './stageRows';
import { useRuleSet } from './useRuleSet';

const phases = [
  { text: 'sleep_stage', icon: 'mode_gosleep', color: 'fallingAsleep' },
  { text: 'shallow_sleep_stage', icon: 'mode_lightsleep', color: 'lightSleep' },
  { text: 'deep_sleep_stage', icon: 'mode_deepsleep', color: 'deepSleep' },
  { text: 'approaching_waking_up', icon: 'mode_getup', color: 'wakingUp' },
] as const;

/** The editor of a sleep rule set. Its first rule holds the four phases, each with its length in `startTime`. */
export default function SleepMode({ params }: { params: ParamsOf<'SleepMode'> }) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const t = useText();
  const editor = useRuleSet(params, newSleepRule);
  const [index, setIndex] = useState(0);
  const { form, device, readOnly, nameRow, changeRules, save } = editor;
  if (!form) return <NotLoaded {...editor.source} />;

  /** A phase as its rows show it, which is also how it is saved. */
  function asShown(stage: AiModeStage) {
    const band = shownBand(temperatureList(device), stage);
    return bandFields(editor).reduce((shown, field) => ({ ...shown, [field]: band[field] }), stage);
  }
  const asSaved = (last: AiModeForm) => ({ ...last, rules: changedAt(last.rules, 0, ({ times }) => ({ times: times.map(asShown) })) });
  const shown = asSaved(form);
  const stage = shown.rules[0]?.times[index];
  const changeStage = (change: Partial<AiModeStage>) =>
    changeRules((rules) => changedAt(rules, 0, ({ times }) => ({ times: changedAt(times, index, () => change) })));
  const change = stage && !readOnly ? changeStage : undefined;

  const hours = (stage?.startTime ?? 0) / HOUR;
  const duration = {
    title: t('duration'),
    prompt: t('combined_select_duration'),
    options: Array.from({ length: 25 }, (_, each) => ({ value: String(each), label: joinWords(each, t('hour_desc')) })),
    current: String(Math.floor(hours)),
    value: stage ? joinWords(Number(hours.toFixed(2)), t('小时')) : '',
  };
  const tabs = (
    <View key="phases" role="tablist" style={styles.tabs}>
      {phases.map(({ text }, place) => (
        <Press
          key={text}
          role="tab"
          aria-selected={place === index}
          style={[styles.tab, place === index && styles.chosen]}
          onPress={() => setIndex(place)}
        >
          <Text style={[styles.tabText, place === index && styles.chosenText]}>{t(text)}</Text>
        </Press>
      ))}
    </View>
  );
  const rows = [
    tabs,
    wheelRow(duration, change && ((value) => change({ startTime: Number(value) * HOUR }))),
    ...stageRows(editor, stage ?? {}, change, t),
  ];
  const phase = phases[index] ?? phases[0];
  return (
    <SettingRowsPage device={device} groups={[{ rows: [nameRow] }, { rows }]}>
      {readOnly ? (
        <View style={styles.about}>
          <AppIcon name={phase.icon} size={size(100)} color={theme[phase.color]} />
          <Text style={styles.description}>{t(`${phase.text}_tip`)}</Text>
        </View>
      ) : (
        <Button label={t('save')} onPress={() => save(sleepRefusal(shown), asSaved)} />
      )}
    </SettingRowsPage>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tabs: { flexDirection: 'row', marginLeft: size(-14), paddingRight: size(16), paddingVertical: size(16) },
  tab: { flex: 1, minHeight: size(88), justifyContent: 'center', paddingVertical: size(6), borderRadius: size(20) },
  chosen: { backgroundColor: theme.chosenTint },
  tabText: { textAlign: 'center', fontSize: size(22), color: theme.listTextSub },
  chosenText: { fontWeight: '500', color: theme.chosenPhase },
  about: { alignItems: 'center', gap: size(30), marginTop: size(30), paddingHorizontal: size(80) },
  description: { textAlign: 'center', fontSize: size(28), lineHeight: size(40), color: theme.listTextSub },
}));
