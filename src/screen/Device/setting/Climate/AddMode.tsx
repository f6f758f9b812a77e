import { Button } from '#/common/button/Button';
import { NotLoaded } from '#/common/page/NotLoaded';
import { joinWords } from '#/core/format/words';
import { newRule, ruleSetRefusal } from '#/device/climateRules';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { SettingRowsPage } from '../kit/SettingRows';
import { AiModeRuleCard } from './AiModeRuleCard';
import { changedAt } from './stageRows';
import { useRuleSet } from './useRuleSet';

/** The editor of a rule set that is a timetable. */
export default function AddMode({ params }: { params: ParamsOf<'AddMode'> }) {
  const t = useText();
  const editor = useRuleSet(params);
  const { form, device, readOnly, nameRow, changeRules, save } = editor;
  if (!form) return <NotLoaded {...editor.source} />;

  function addRule() {
    const rowId = String(Date.now());
    changeRules((rules) => [...rules, { ...newRule(joinWords(t('规则名称'), rules.length + 1)), rowId }]);
  }

  const cards = form.rules.map((rule, index) => (
    <AiModeRuleCard
      key={rule.id || rule.rowId || index}
      editor={editor}
      rule={rule}
      onChange={(change) => changeRules((rules) => changedAt(rules, index, change))}
      onDelete={() => changeRules((rules) => rules.filter((other) => other !== rule))}
    />
  ));
  return (
    <SettingRowsPage device={device} groups={[{ rows: [nameRow] }, ...cards]}>
      {readOnly ? null : <Button kind="quiet" label={t('combined_add_rule')} onPress={addRule} />}
      {!readOnly && cards.length > 0 ? <Button label={t('save')} onPress={() => save(ruleSetRefusal(form))} /> : null}
    </SettingRowsPage>
  );
}
