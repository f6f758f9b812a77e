import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useSubmitGuard } from '#/common/button/useSubmitGuard';
import { SettingList } from '#/common/list/SettingList';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { timeHandle } from '#/core/format/time';
import { useCreation } from '#/core/loading/useCreation';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { numbersOf } from '#/screen/Pick/time/moment';
import { pickMoment } from '#/screen/Pick/time/pickMoment';

const most = Array.from({ length: 99 }, (_, index) => index + 1);

/** "2026-03-05 09:07:00" */
function wireTime(time: number) {
  const [year, ...rest] = numbersOf(time);
  const [month, day, ...clock] = rest.map(timeHandle);
  return `${year}-${month}-${day} ${clock.join(':')}`;
}

/** By its period a password is recognised, however the service spells it. */
const periodOf = (...times: (string | undefined)[]) =>
  times.flatMap((time) => time?.match(/\d+/g)?.slice(0, 5).map(Number) ?? []).join(' ');

/** Asks the service for a password that opens a door so many times within a period. */
export default function AddSecret({ params: { deviceId } }: { params: ParamsOf<'AddSecret'> }) {
  const t = useText();
  const leave = useLeave();
  const guard = useSubmitGuard();
  const create = useCreation(async (options) =>
    (await ServiceApi.getTempKeyList({ deviceId }, options)).map(({ tempKey, beginTime, endTime }) => ({
      id: tempKey,
      name: periodOf(beginTime, endTime),
    })),
  );
  const [openedAt] = useState(() => Date.now());
  const [start, setStart] = useState<number>();
  const [end, setEnd] = useState<number>();
  const [counts, setCounts] = useState<number>();

  /** Every turn of a wheel counts, and cancelling takes none back. */
  const timeRow = (title: TextKey, prompt: TextKey, time: number | undefined, set: (time: number) => void) => ({
    title: t(title),
    value: time === undefined ? t('please_enter') : wireTime(time),
    onPress: () => void pickMoment(t(prompt), openedAt, set),
  });
  const pickCounts = () =>
    void pickPositions(t('combined_select_valid_times'), [(counts ?? 1) - 1], [most], ([row = 0]) => setCounts(most[row]));

  async function add(fields: { beginTime: string; endTime: string; counts: string }) {
    const name = periodOf(fields.beginTime, fields.endTime);
    const isAdded = await create({ name, ...fields }, async (options) => ServiceApi.addTempKey({ deviceId, ...fields }, options));
    if (!isAdded) return;
    toast(t('add_success'));
    leave();
  }

  function check() {
    if (start === undefined) return toast(t('combined_please_select_start_time'));
    if (end === undefined) return toast(t('combined_please_select_end_time'));
    if (start > end) return toast(t('开始时间不能大于结束时间'));
    if (counts === undefined) return toast(t('combined_please_select_valid_times'));
    return add({ beginTime: wireTime(start), endTime: wireTime(end), counts: String(counts) });
  }

  const rows = [
    timeRow('start_time', 'select_start_time', start, setStart),
    timeRow('end_time', 'select_end_time', end, setEnd),
    { title: t('有效次数'), value: counts === undefined ? t('please_enter') : String(counts), onPress: pickCounts },
  ];
  return (
    <SettingList groups={[{ rows }]}>
      <Button label={t('生成临时密码')} onPress={() => guard(check)} />
    </SettingList>
  );
}
