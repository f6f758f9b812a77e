import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { clockWheels } from '#/common/overlay/pickerData';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { timeHandle } from '#/core/format/time';
import { joinWords } from '#/core/format/words';
import {
  calMinuteTime,
  delayUntil,
  extraOptions,
  nextAt,
  orderRefusal,
  orderValue,
  programmeOf,
  withRegionOf,
} from '#/device/appliance/dishwasher';
import { cleanList, dishWasherList, type ExtraVal, type OverlayFunctionValues } from '#/device/appliance/dishwasherTables';
import { getCurFunValName } from '#/device/funs';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { useRouteHost } from '../../music/useRouteHost';
import { askStorageHours } from '../../panel/Appliance/shared/ExtrasSheet';
import { useDishwasher } from '../../panel/Appliance/shared/useDishwasher';

const programmes = [...dishWasherList, ...cleanList];
const first = dishWasherList[0]!;
const MINUTE = 60_000;

const midnightOf = (moment: number) => new Date(moment).setHours(0, 0, 0, 0);
const days = ['今天', '明天', '后天'] as const;

/** Plans a programme for a time within the next day. */
export default function DishwasherReservationEdit({ params: { deviceId } }: { params: ParamsOf<'KavraDiashwasherReservationEdit'> }) {
  const t = useText();
  const leave = useLeave();
  const dishwasher = useDishwasher(useRouteHost(deviceId).uuid);
  const { device, values, write } = dishwasher;
  const [programme, setProgramme] = useState(() => programmes.find(({ val }) => val === dishwasher.mode) ?? first);
  // What is chosen here is for this reservation alone, but for the hours of storage.
  const [chosen, setChosen] = useState<OverlayFunctionValues>({});
  const extras = { ...dishwasher.extras, ...chosen, air_set_hour: dishwasher.extras.air_set_hour };
  /** The moment of the start, and when it was chosen: the days are named from there. */
  const [{ start, today }, setTimes] = useState(() => ({
    start: nextAt(Date.now(), new Date().getHours(), new Date().getMinutes()),
    today: Date.now(),
  }));

  function momentText(moment: number) {
    const date = new Date(moment);
    const day = days[Math.round((midnightOf(moment) - midnightOf(today)) / (1440 * MINUTE))] ?? '后天';
    return t('day_at_time', { day: t(day), time: `${timeHandle(date.getHours())}:${timeHandle(date.getMinutes())}` });
  }

  async function askProgramme() {
    const val = await choose(
      t('模式选择'),
      programmes.map((each) => ({ label: t(each.title), value: each.val })),
    );
    const next = val === undefined ? undefined : programmeOf(val);
    if (!next) return;
    setProgramme(next);
    setChosen(withRegionOf(next, extras, false));
  }

  async function askStart() {
    const date = new Date(start);
    const rows = await pickPositions(t('开始洗涤时间'), [date.getHours(), date.getMinutes()], clockWheels(t));
    const now = Date.now();
    if (rows) setTimes({ start: nextAt(now, rows[0] ?? 0, rows[1] ?? 0), today: now });
  }

  const extraRow = (extra: ExtraVal, title: string, offered: boolean) =>
    offered && {
      title,
      value: getCurFunValName(device, extra, extras[extra] ?? ''),
      async onPress() {
        const value = await choose(title, extraOptions(programme, extra, device.mapFunValShowNames?.[extra]));
        if (value !== undefined) setChosen({ ...chosen, [extra]: value });
      },
    };

  async function askStorage() {
    const hours = await askStorageHours(device, extras.air_set_hour, t('选择时间'));
    if (hours !== undefined) dishwasher.setExtra('air_set_hour', String(hours));
  }

  function reserve() {
    const refusal = orderRefusal(values);
    if (refusal) return toast(t(refusal), 'center');
    write([{ funNo: 'multi_order', value: orderValue(programme.val, extras, delayUntil(start, Date.now())), hold: true }]);
    leave();
  }

  const minutes = calMinuteTime(extras, programme);
  const rows = [
    { title: t('模式选择'), value: `${t(programme.title)} (${joinWords(minutes, t('min'))})`, onPress: () => void askProgramme() },
    { title: t('开始洗涤时间'), value: momentText(start), onPress: () => void askStart() },
    { title: t('预计结束时间'), value: momentText(start + minutes * MINUTE) },
    extraRow('additional', t('附加功能'), !!programme.additionalFuncs),
    extraRow('wash_region', t('分层洗'), !!programme.washFuncs),
  ];
  const storage = { title: t('烘干存储'), value: joinWords(extras.air_set_hour || 0, t('小时')), onPress: () => void askStorage() };
  return (
    <SettingList groups={[{ rows }, { rows: [storage] }]}>
      <Button label={t('启动预约')} onPress={reserve} />
    </SettingList>
  );
}
