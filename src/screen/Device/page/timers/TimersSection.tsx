import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, View } from 'react-native';
import { choose } from '#/common/overlay/choose';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { LoadFailed } from '#/common/page/LoadFailed';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useLoad } from '#/core/loading/useLoad';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { actionText, canBeTimed, newTimer } from '#/screen/Pick/time/timer';
import type { DeviceTimer } from '#/service/device';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../context';
import { DeviceTimerRow } from './DeviceTimerRow';

/** The device's timers. They are edited on a screen of their own. */
export function TimersSection() {
  const styles = useStyles();
  const t = useText();
  const navigation = useNavigation();
  const device = usePageDevice();
  const deviceId = device.uuid;
  const { data, loading, failed, reload, refresh, reloadSilently, update } = useLoad(
    async (options) => (deviceId ? ServiceApi.getDeviceTimeList({ deviceId }, options) : undefined),
    [deviceId],
    { shows: 'timers' },
  );
  const timers = data?.timeList ?? [];
  const canAdd = data?.canAdd && canBeTimed(device);

  const onReturn = useEffectEvent(reloadSilently);
  useEffect(() => navigation.addListener('focus', () => onReturn()), [navigation]);

  const change = (edit: (timers: DeviceTimer[]) => DeviceTimer[]) => update((list) => ({ ...list, timeList: edit(list?.timeList ?? []) }));

  async function add() {
    const options = [true, false].map((on) => ({ label: actionText(t, device, on), value: on }));
    const on = await choose(t('timing'), options);
    if (on !== undefined) goTo('TimeQuantumTiming', { title: actionText(t, device, on), on, item: newTimer(deviceId, on) });
  }

  if (!data && loading) return <CommonListLoading />;
  if (!data && failed) return <LoadFailed retry={reload} />;
  return (
    <View style={styles.section}>
      <PullToRefresh onRefresh={refresh}>
        <ScrollView contentContainerStyle={[styles.list, timers.length > 0 && styles.clearOfButton]}>
          {timers.map((timer) => (
            <DeviceTimerRow
              key={timer.uuid}
              timer={timer}
              onSwitched={(status) => change((all) => all.map((each) => (each.uuid === timer.uuid ? { ...each, status } : each)))}
              onDeleted={() => {
                change((all) => all.filter(({ uuid }) => uuid !== timer.uuid));
                reloadSilently();
              }}
            />
          ))}
          {timers.length === 0 ? <CommonEmptyView type="time" title={t('NoData_notime')} onPress={canAdd ? add : undefined} /> : null}
        </ScrollView>
      </PullToRefresh>
      {timers.length > 0 && canAdd ? (
        <Press aria-label={t('add')} style={styles.add} onPress={add}>
          <CommonImage name="common/add2" style={styles.plus} />
        </Press>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  section: { flex: 1 },
  list: { flexGrow: 1, paddingVertical: size(20), paddingHorizontal: size(28) },
  clearOfButton: { paddingBottom: size(272) },
  add: { position: 'absolute', right: size(28), bottom: size(172) },
  plus: { width: size(100), height: size(100) },
}));
