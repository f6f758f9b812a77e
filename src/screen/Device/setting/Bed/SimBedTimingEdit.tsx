import { useState } from 'react';
import { Text } from 'react-native';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { Card } from '#/common/list/Card';
import { SettingList } from '#/common/list/SettingList';
import { choose } from '#/common/overlay/choose';
import { clockWheels } from '#/common/overlay/pickerData';
import { pickPositions } from '#/common/overlay/pickPositions';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { checkParseInt } from '#/core/format/check';
import { getHourMin } from '#/core/format/time';
import {
  ALARM_COUNT,
  alarmActions,
  daysOf,
  DEFAULT_CLOCK_TYPE,
  EVERYDAY_WDAY,
  getOnceWday,
  getRepeatType,
  repeatedOn,
  type Alarm,
} from '#/device/bed/alarms';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { DayCircles } from '#/screen/Pick/time/Weekdays';
import { makeStyles } from '#/theme/theme';
import { getClockTypeName, getRepeatDesc, useAlarms } from './useAlarms';

const isUsed = ({ clock_type }: Alarm) => clock_type !== 0;

function newAlarm(): Alarm {
  const now = new Date();
  const hour = now.getHours();
  const minute = now.getMinutes();
  return { hour, minute, wday: getOnceWday(hour, minute, now), clock_type: DEFAULT_CLOCK_TYPE };
}

export default function SimBedTimingEdit({ params }: { params: ParamsOf<'SimBedTimingEdit'> }) {
  const t = useText();
  const { load, alarms, save } = useAlarms(params.deviceId);
  const leave = useLeave();
  const slot = Math.min(ALARM_COUNT - 1, Math.max(0, checkParseInt(params.alarmIndex)));
  const stored = alarms[slot]!;
  if (!load.data) return <NotLoaded {...load} />;

  function finish(alarm: Alarm, isNew: boolean) {
    // Another phone may have taken the place that was free.
    const place = isNew && isUsed(stored) ? alarms.findIndex((each) => !isUsed(each)) : slot;
    if (place < 0) return toast(t('max_timers_limit', { count: ALARM_COUNT }));
    save(place, alarm);
    leave();
  }
  return <AlarmForm stored={isUsed(stored) ? stored : undefined} onSave={finish} />;
}

/** Follows what another phone changes of the alarm, except where the user has changed it here. */
function AlarmForm({ stored, onSave }: { stored?: Alarm; onSave: (alarm: Alarm, isNew: boolean) => void }) {
  const styles = useStyles();
  const t = useText();
  const [isNew] = useState(!stored);
  const [opened] = useState(() => stored ?? newAlarm());
  const [changes, setChanges] = useState<Partial<Alarm>>({});
  const alarm = { ...opened, ...(isNew ? undefined : stored), ...changes };
  const change = (part: Partial<Alarm>) => setChanges((now) => ({ ...now, ...part }));
  const { hour, minute } = alarm;

  async function pickTime() {
    const rows = await pickPositions(t('select_mode'), [hour, minute], clockWheels(t));
    if (rows) change({ hour: rows[0], minute: rows[1] });
  }

  async function pickRepeat() {
    const wday = await choose(t('repeat'), [
      { label: t('execute_once'), value: getOnceWday(hour, minute) },
      { label: t('everyday'), value: [...EVERYDAY_WDAY] },
      { label: t('sim_bed_custom'), value: repeatedOn([]) },
    ]);
    if (wday) change({ wday });
  }

  async function pickAction() {
    const options = alarmActions.map(([value, name]) => ({ label: t(name), value }));
    const clock_type = await choose(t('action'), options);
    if (clock_type !== undefined) change({ clock_type });
  }

  const time = getHourMin(hour * 3600 + minute * 60);
  const groups = [
    <Card key="time">
      <Press aria-label={`${t('timing')}: ${time}`} style={styles.time} onPress={() => void pickTime()}>
        <Text style={styles.title}>{t('timing')}</Text>
        <Text style={styles.digits}>{time}</Text>
      </Press>
    </Card>,
    { rows: [{ title: t('repeat'), value: getRepeatDesc(t, alarm), onPress: () => void pickRepeat() }] },
    getRepeatType(alarm) === 'custom' && (
      <DayCircles
        key="days"
        title={t('sim_bed_custom_repeat')}
        days={daysOf(alarm)}
        onChange={(days) => change({ wday: repeatedOn(days) })}
      />
    ),
    { rows: [{ title: t('action'), value: getClockTypeName(t, alarm), onPress: () => void pickAction() }] },
  ];
  return (
    <SettingList groups={groups}>
      <Button label={t('save')} onPress={() => onSave(alarm, isNew)} />
    </SettingList>
  );
}

const useStyles = makeStyles((theme, size) => ({
  time: { minHeight: size(260), paddingVertical: size(30), gap: size(30) },
  title: { fontSize: size(28), color: theme.listTextMain },
  digits: { textAlign: 'center', fontSize: size(90), fontWeight: '300', fontVariant: ['tabular-nums'], color: theme.textDefault },
}));
