import { ScrollView, Text, View } from 'react-native';
import { ADD_BUTTON_ROOM, DragFloatButton } from '#/common/button/DragFloatButton';
import { Press } from '#/common/button/Press';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { Card } from '#/common/list/Card';
import { SwipeRow, type SwipeAction } from '#/common/list/SwipeRow';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { getHourMin } from '#/core/format/time';
import { checkConflict, endOf, freeSlot, isFree, MAX_TIMERS, repeatOf, startOf } from '#/device/appliance/gasHeaterTimers';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { weekdayNameKeys } from '#/screen/Pick/time/texts';
import type { HeaterTimer } from '#/service/kavra';
import { makeStyles } from '#/theme/theme';
import { useHeaterTimers } from '../../panel/Appliance/shared/useHeaterTimers';

/** When the heater keeps hot water ready. */
export default function GasHeaterTiming({ params: { deviceId } }: { params: ParamsOf<'GasHeaterTiming'> }) {
  const styles = useStyles();
  const t = useText();
  const oneAtATime = useOneAtATime();
  const source = useHeaterTimers(deviceId);
  useOnReturn(source.reloadSilently);
  if (!source.data) return <NotLoaded {...source} />;
  const slots = source.data;
  const timers = slots.filter((slot) => !isFree(slot));

  const edit = (timerNumber: number) => goTo('GasHeaterTimingEdit', { deviceId, timerNumber });
  const change = (...what: Parameters<typeof source.change>) => oneAtATime(() => source.change(...what));

  function add() {
    const slot = freeSlot(slots);
    if (slot === undefined) toast(t('max_timers_limit', { count: MAX_TIMERS }));
    else edit(slot);
  }

  function toggle(timer: HeaterTimer, enable: boolean) {
    if (enable && checkConflict(timer, timers)) toast(t('time_save_conflict'), 'center');
    else change('save', { timerNumber: timer.timerNumber, enable });
  }

  function daysOf(timer: HeaterTimer) {
    const repeat = repeatOf(timer);
    return repeat === 'weekly'
      ? weekdayNameKeys
          .filter((_, day) => timer.repeatDays[day])
          .map((day) => t(day))
          .join(' ')
      : t(repeat);
  }

  const actionsOf = (timer: HeaterTimer): SwipeAction[] => [
    { text: t('edit'), onPress: () => edit(timer.timerNumber) },
    { text: t('delete'), type: 'delete', onPress: () => change('remove', timer) },
  ];
  return (
    <PageBody>
      <PullToRefresh onRefresh={source.refresh}>
        <ScrollView contentContainerStyle={[styles.page, timers.length > 0 && styles.filled]}>
          {timers.length === 0 ? <CommonEmptyView type="time" title={t('NoData_notime')} onPicture={add} /> : null}
          {timers.map((timer) => {
            const period = `${getHourMin(startOf(timer) * 60)} ~ ${getHourMin(endOf(timer) * 60)}`;
            return (
              <Card key={timer.timerNumber} style={styles.card}>
                <SwipeRow name={period} right={actionsOf(timer)}>
                  <View style={styles.row}>
                    <Press style={styles.words} onPress={() => edit(timer.timerNumber)}>
                      <Text style={styles.period}>{period}</Text>
                      <Text style={styles.days}>{daysOf(timer)}</Text>
                    </Press>
                    <ToggleSwitch name={period} value={timer.enable} onValueChange={(enable) => toggle(timer, enable)} />
                  </View>
                </SwipeRow>
              </Card>
            );
          })}
          <Text style={styles.tip}>{t('zero_cold_water_tip')}</Text>
        </ScrollView>
      </PullToRefresh>
      <DragFloatButton onClick={add} />
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flexGrow: 1, paddingBottom: size(200) },
  filled: { paddingBottom: ADD_BUTTON_ROOM },
  card: { paddingLeft: 0 },
  row: { minHeight: size(150), paddingHorizontal: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  words: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingVertical: size(20), gap: size(4) },
  period: { fontSize: size(36), fontVariant: ['tabular-nums'], color: theme.listTextMain },
  days: { fontSize: size(24), lineHeight: size(40), color: theme.listTextSub },
  tip: { padding: size(58), fontSize: size(24), lineHeight: size(34), color: theme.listTextSub },
}));
