import { useState } from 'react';
import { SettingCard } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { checkParseInt } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { useText } from '#/locales/text';
import { FunEditorFrame } from '../FunEditorFrame';
import { fieldsOf, textOf, type FunEditorProps } from '../request';
import { askOption, askSeconds, nameOf } from './askField';
import { isComplete, sirenFields, soundLevels } from './siren';

const MAX_MINUTES = 2;

/** The six settings of an alarm. Further members of a stored value stay. */
export default function SirenAlarmEditor({ funVal, save }: FunEditorProps) {
  const t = useText();
  const [alarm, setAlarm] = useState(() => fieldsOf(funVal));

  const rows = sirenFields.map(({ key, title, question, options }) => {
    const value = textOf(alarm[key]);
    async function ask() {
      const next = await (options ? askOption(t(question), options(t), value) : askSeconds(t(question), checkParseInt(value), MAX_MINUTES));
      if (next !== undefined) setAlarm((now) => ({ ...now, [key]: String(next) }));
    }
    return {
      title: t(title),
      value: options ? nameOf(options(t), value) : value && joinWords(value, t('second')),
      onPress: () => void ask(),
    };
  });

  function confirm() {
    if (isComplete(alarm)) save(JSON.stringify(alarm), nameOf(soundLevels(t), textOf(alarm.alertLv)));
    else toast(t('please_complete_saving'), 'center');
  }

  return (
    <FunEditorFrame saveText={t('ok1')} onSave={confirm}>
      <SettingCard rows={rows} />
    </FunEditorFrame>
  );
}
