import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useSubmitGuard } from '#/common/button/useSubmitGuard';
import { LabeledInput } from '#/common/input/LabeledInput';
import { Card } from '#/common/list/Card';
import { SettingList } from '#/common/list/SettingList';
import { toast } from '#/common/overlay/toast';
import { useCreation } from '#/core/loading/useCreation';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useUnsavedDraft } from '#/navigation/useUnsavedDraft';
import { numbersOf } from '#/screen/Pick/time/moment';
import { pickMoment } from '#/screen/Pick/time/pickMoment';
import { momentText } from './doorPersons';
import { uploadFace } from './facePhoto';

const DAY = 24 * 3_600_000;

/** Somebody new who may open a door by face or password. */
export default function YsDoorAccessCardEditScreen({ params: { deviceId } }: { params: ParamsOf<'YsDoorAccessCardEditScreen'> }) {
  const t = useText();
  const answer = useAnswer<'YsDoorAccessCardEditScreen'>();
  const guard = useSubmitGuard();
  const create = useCreation(async (options) => {
    const { persons = [] } = await ServiceApi.getYsDoorAccessExConfig({ deviceId }, options);
    return persons.map((person) => ({ id: person.personNo, name: person.personName }));
  });
  const [personName, setName] = useState('');
  const [personPwd, setPassword] = useState('');
  const [imgUrl, setFace] = useState('');
  const [forever, setForever] = useState(false);
  const [period, setPeriod] = useState(() => ({ start: Date.now(), end: Date.now() + DAY }));

  useUnsavedDraft({ personName, personPwd, imgUrl, forever, period });

  const timeRow = (end: keyof typeof period, title: string, prompt: string) => ({
    title,
    value: forever ? t('permanent') : momentText(t, period[end]),
    disabled: forever,
    onPress: async () => {
      const time = await pickMoment(prompt, period[end]);
      if (time !== undefined) setPeriod((now) => ({ ...now, [end]: time }));
    },
  });

  function check() {
    if (!personName.trim()) return toast(t('enter_user_name'));
    if (!personPwd) return toast(t('please_enter_password'));
    return forever || period.start <= period.end ? add() : toast(t('开始时间不能大于结束时间'));
  }

  async function add() {
    const wholeMinute = (time: number) => (forever ? 0 : new Date(time).setSeconds(0, 0));
    const person = {
      deviceId,
      personName,
      personPwd,
      imgUrl,
      forever,
      validStartTime: wholeMinute(period.start),
      validEndTime: wholeMinute(period.end),
      startTime: numbersOf(period.start),
      endTime: numbersOf(period.end),
    };
    const isAdded = await create({ ...person, name: personName }, async (options) => ServiceApi.downPersonInfo(person, options));
    if (isAdded) await answer(true);
  }

  const face = {
    title: t('face'),
    avatar: imgUrl ? { uri: imgUrl } : undefined,
    onPress: async () => {
      const uploaded = await uploadFace();
      if (uploaded) setFace(uploaded);
    },
  };
  return (
    <SettingList
      groups={[
        <Card key="who">
          <LabeledInput label={t('user_name')} placeholder={t('enter_user_name')} value={personName} onChangeText={setName} />
          <LabeledInput
            label={t('password')}
            placeholder={t('please_enter_password')}
            value={personPwd}
            secureTextEntry
            keyboardType="number-pad"
            onChangeText={(text) => setPassword(text.replace(/\D/g, ''))}
          />
        </Card>,
        {
          rows: [
            timeRow('start', t('start_time'), t('select_start_time')),
            timeRow('end', t('end_time'), t('select_end_time')),
            { title: t('permanent_vaild'), toggle: { value: forever, onChange: setForever } },
          ],
        },
        { rows: [face] },
      ]}
    >
      <Button label={t('add')} onPress={() => guard(check)} />
    </SettingList>
  );
}
