import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { LabeledInput } from '#/common/input/LabeledInput';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { fieldsOf, textOf } from '../../value/request';

const PHONE_LENGTH = 11;

/** Edits the number that a phone call dials. The other members of the action's value stay. */
export default function CallMessageScreen({ params }: { params: ParamsOf<'CallMessageScreen'> }) {
  const t = useText();
  const item = params.item;
  const stored = fieldsOf(item.funVal);
  const [tel, setTel] = useState(textOf(stored.tel));
  const answer = useAnswer<'CallMessageScreen'>();

  function confirm() {
    if (tel.length !== PHONE_LENGTH) toast(t('please_enter_vaild_phone_number'));
    else void answer({ ...item, desc: tel, funVal: JSON.stringify({ ...stored, tel }) });
  }

  const input = (
    <LabeledInput
      key="tel"
      label={t('phone_number')}
      placeholder={t('please_enter')}
      inputMode="tel"
      value={tel}
      style={{ textAlign: 'right' }}
      onChangeText={setTel}
    />
  );
  return (
    <SettingList groups={[{ rows: [input] }]}>
      <Button label={t('ok1')} disabled={!tel} dimmed={!tel} onPress={confirm} />
    </SettingList>
  );
}
