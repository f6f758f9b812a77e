import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BasePage } from '#/common/page/BasePage';
import { formatTime } from '#/core/format/time';
import { isDryer, laundryState } from '#/device/appliance/laundry';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles } from '#/theme/theme';
import { useRouteHost } from '../../music/useRouteHost';
import { DeviceInfoContext } from '../../page/context';
import { DeviceHeader } from '../../page/DeviceHeader';
import { GifConfig } from '../../page/GifConfig';
import { PageBackground } from '../../page/PageBackground';
import { PageText } from '../../panel/kit/PageText';
import { RunBar } from '../../panel/kit/RunBar';
import { StagePicture } from '../../panel/kit/StagePicture';
import { startOnce } from '../../panel/kit/startOnce';
import { useLiveDevice } from '../../panel/kit/usePanelDevice';
import { SettingRows } from '../kit/SettingRows';
import { laundryRowsOf } from './laundryRowsOf';

/** How long a machine may take to report that it has started. */
const START_MS = 10_000;

/** A washer or dryer that runs or is paused. The page ends with the programme. */
export default function KavraRunning({ params: { deviceId, title } }: { params: ParamsOf<'KavraRunning'> }) {
  const styles = useStyles();
  const t = useText();
  const { top } = useSafeAreaInsets();
  const { device, values, write } = useLiveDevice(useRouteHost(deviceId));
  const { programme, running, started, minutesLeft } = laundryState(device, values);
  const leave = useLeave();
  useEndOf(started, leave);

  // Hours and minutes.
  const left = formatTime(minutesLeft * 60).slice(0, -3);
  const dryer = isDryer(device);
  const rows = laundryRowsOf(device, values, t, (funNo) => dryer || running || funNo === 'easy_ironing');
  const entry = GifConfig.kavra_washdai;

  function startOrPause() {
    if (running) write([{ funNo: 'start', value: 2 }]);
    else startOnce(deviceId, ['work_state'], () => write([{ funNo: 'start', value: 1 }]));
  }

  function switchOff() {
    write([{ funNo: 'switch', value: false }]);
    leave();
  }

  const header = (
    <>
      <PageBackground shown entry={{ ...entry, running }} />
      <View style={{ paddingTop: top }}>
        <DeviceHeader deviceId={deviceId} title={title} plain={false} />
      </View>
    </>
  );
  return (
    <DeviceInfoContext value={{ ...device, hasBg: true, bgMode: entry.key }}>
      <BasePage customHeader={header}>
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.drum}>
            <StagePicture name="panel/washer/running" width={480} />
            <View role="timer" style={styles.words}>
              <PageText>{programme ? t(programme.name) : ''}</PageText>
              <PageText units={80} style={styles.large}>
                {running ? left : t('pause')}
              </PageText>
              {running ? null : <PageText>{left}</PageText>}
            </View>
          </View>
          <SettingRows
            device={device}
            groups={[{ rows: [{ kind: 'switch', title: t('child_locl'), write: { fun: 'child_lock', hold: false } }] }, { rows }]}
          />
        </ScrollView>
        <RunBar
          buttons={[
            { icon: 'kavra_switch', label: t('shutdown'), onPress: switchOff },
            {
              icon: running ? 'kavra_pause' : 'kavra_running',
              label: t(running ? 'pause' : 'start'),
              lit: true,
              onPress: startOrPause,
            },
          ]}
        />
      </BasePage>
    </DeviceInfoContext>
  );
}

/** Calls `leave` when the machine is no longer started. One that has only just been told to start has some time to say so. */
function useEndOf(started: boolean, leave: () => void) {
  const [seen, setSeen] = useState(started);
  if (started && !seen) setSeen(true);
  const end = useEffectEvent(leave);
  useEffect(() => {
    if (started) return;
    const timer = setTimeout(() => end(), seen ? 0 : START_MS);
    return () => clearTimeout(timer);
  }, [started, seen]);
}

const useStyles = makeStyles((_, size) => ({
  page: { width: '100%', maxWidth: size(750), alignSelf: 'center', paddingBottom: size(40) },
  drum: { marginVertical: size(30), alignItems: 'center', justifyContent: 'center' },
  words: { position: 'absolute', maxWidth: size(340), alignItems: 'center', gap: size(12) },
  large: { fontWeight: '300' },
}));
