import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkParseInt } from '#/core/format/check';
import { getHourMin } from '#/core/format/time';
import { endOf, isFree, newTimer, repeatOf, startOf, timerRefusal, type Repeat } from '#/device/appliance/gasHeaterTimers';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { MINUTE } from '#/screen/Pick/time/codec';
import { Weekdays } from '#/screen/Pick/time/Weekdays';
import { wheelsOf } from '#/screen/Pick/time/wheels';
import type { HeaterTimer } from '#/service/kavra';
import { useHeaterTimers, type TimerChange } from '../../panel/Appliance/shared/useHeaterTimers';

const repeats: readonly Repeat[] = ['execute_once', 'everyday', 'weekly'];

/** Monday is 0. */
const today = () => (new Date().getDay() + 6) % 7;
const minuteNow = () => new Date().getHours() * 60 + new Date().getMinutes();

/** One period of the heater's timer, new or known. */
export default function GasHeaterTimingEdit({ params: { deviceId, timerNumber } }: { params: ParamsOf<'GasHeaterTimingEdit'> }) {
  const source = useHeaterTimers(deviceId);
  if (!source.data) return <NotLoaded {...source} />;
  const timers = source.data.filter((slot) => !isFree(slot));
  // A link's parameter is a text.
  const slot = checkParseInt(timerNumber, 1);
  const start = timers.find((timer) => timer.timerNumber === slot) ?? newTimer(slot);
  return <Editor timers={timers} start={start} onSave={(...changed) => source.change('save', ...changed)} />;
}

type Props = {
  timers: readonly HeaterTimer[];
  start: HeaterTimer;
  onSave: (changes: TimerChange, opened: HeaterTimer) => Promise<boolean>;
};

function Editor({ timers, start, onSave }: Props) {
  const t = useText();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [opened] = useState(start);
  const [changes, setChanges] = useState<Partial<HeaterTimer>>({});
  const timer = { ...opened, ...changes };
  const change = (part: Partial<HeaterTimer>) => setChanges((now) => ({ ...now, ...part }));
  const repeat = repeatOf(timer);
  const setDays = (has: (day: number) => boolean) => change({ repeatDays: timer.repeatDays.map((_, day) => has(day)) });

  async function askRepeat() {
    const next = await choose(
      t('repeat'),
      repeats.map((value) => ({ label: t(value), value })),
    );
    const day = today();
    if (next) setDays((each) => next === 'everyday' || (next === 'weekly' && each === day));
  }

  const timeRow = (title: TextKey, minutes: number, changed: (hour: number, minute: number) => Partial<HeaterTimer>) => ({
    title: t(title),
    value: getHourMin(minutes * 60),
    async onPress() {
      const wheels = wheelsOf(t, { kind: 'clock', ms: minutes * MINUTE });
      const rows = await pickPositions(t(title), wheels.start, wheels.columns);
      if (rows) change(changed(rows[0] ?? 0, rows[1] ?? 0));
    },
  });

  async function save() {
    const refusal = timerRefusal(timer, timers, minuteNow());
    if (refusal) return toast(t(refusal), 'center');
    if (await onSave({ ...changes, timerNumber: opened.timerNumber, enable: true }, opened)) leave();
  }

  const rows = [
    timeRow('start_time', startOf(timer), (startTimeHour, startTimeMin) => ({ startTimeHour, startTimeMin })),
    timeRow('end_time', endOf(timer), (endTimeHour, endTimeMin) => ({ endTimeHour, endTimeMin })),
    { title: t('repeat'), value: t(repeat), onPress: () => void askRepeat() },
  ];
  return (
    <SettingList
      groups={[
        { rows },
        repeat === 'weekly' && (
          <Weekdays
            days={timer.repeatDays.flatMap((on, day) => (on ? [day] : []))}
            onChange={(days) => setDays((day) => days.includes(day))}
          />
        ),
      ]}
    >
      <Button label={t('save')} onPress={() => oneAtATime(save)} />
    </SettingList>
  );
}
