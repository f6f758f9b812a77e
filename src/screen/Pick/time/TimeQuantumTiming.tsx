import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { choose } from '#/common/overlay/choose';
import { toast } from '#/common/overlay/toast';
import { useDevice } from '#/core/home/useDevice';
import { useCreation } from '#/core/loading/useCreation';
import { isAccepted } from '#/core/request/accepted';
import type { CallOptions } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { TimeCard } from './TimeCard';
import { draftOf, editedTimer, repeatKeys, timesOf, WEEKLY, type TimerDraft } from './timer';
import { Weekdays } from './Weekdays';

export default function TimeQuantumTiming({ params: { on, item } }: { params: ParamsOf<'TimeQuantumTiming'> }) {
  const t = useText();
  const device = useDevice(item.deviceId);
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const [changes, setChanges] = useState<Partial<TimerDraft>>({});
  const draft = { ...draftOf(item), ...changes };
  const change = (part: Partial<TimerDraft>) => setChanges((now) => ({ ...now, ...part }));
  const weekly = draft.repeatType === WEEKLY;
  const repeats = repeatKeys.map((key, value) => ({ label: t(key), value }));

  const create = useCreation(async (options) => {
    const { timeList = [] } = await ServiceApi.getDeviceTimeList({ deviceId: item.deviceId }, options);
    return timeList.map((timer) => ({ id: timer.uuid, name: timesOf(draftOf(timer)) }));
  });

  /** What wasn't changed here stays as it is by now: another phone may have set other days, or have switched the timer off. */
  async function send(uuid: string, options?: CallOptions) {
    const { deviceId } = item;
    const stored = uuid ? await ServiceApi.getDeviceTimeList({ deviceId }, { fresh: true }) : undefined;
    const newest = { ...item, ...stored?.timeList?.find((each) => each.uuid === uuid) };
    return ServiceApi.saveDeviceTime({ body: editedTimer(newest, { ...draftOf(newest), ...changes }, device, on) }, options);
  }

  async function save() {
    if (weekly && draft.days.length === 0) return toast(t('select_duplicate_date_tip'));
    if (await (item.uuid ? isAccepted(send(item.uuid)) : create({ name: timesOf(draft), ...draft }, (options) => send('', options))))
      leave();
  }
  useHeader({ onRight: () => oneAtATime(save) });

  async function chooseRepeat() {
    const repeatType = await choose(t('repeat'), repeats);
    if (repeatType !== undefined) change({ repeatType, days: draft.days });
  }

  return (
    <ScrollView>
      <TimeCard title={t('combined_please_select_start_time')} value={draft.start} onChange={(start) => change({ start })} />
      <Card>
        <ListSettingItem title={t('repeat')} value={repeats[draft.repeatType]?.label} onPress={chooseRepeat} />
      </Card>
      {weekly ? <Weekdays days={draft.days} onChange={(days) => change({ repeatType: WEEKLY, days })} /> : null}
    </ScrollView>
  );
}
