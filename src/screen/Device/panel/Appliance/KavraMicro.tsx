import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { systemAlert } from '#/common/overlay/confirm';
import { formatTime } from '#/core/format/time';
import { joinWords } from '#/core/format/words';
import type { FunValMap } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { assistsOf, canAdjust, ovenModeOf, ovenState, secondsOf, type OvenRecord } from '#/device/appliance/oven';
import type { OvenWorkMode } from '#/device/appliance/ovenTables';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { ChoiceTile } from '../kit/ChoiceTile';
import { Fold, PanelColumn } from '../kit/PanelColumn';
import { ReadingsCard } from '../kit/ReadingsCard';
import { RunBar } from '../kit/RunBar';
import { StagePicture } from '../kit/StagePicture';
import { startOnce } from '../kit/startOnce';
import { useCountdown } from '../kit/useCountdown';
import { usePanelDevice } from '../kit/usePanelDevice';
import { OvenModes } from './shared/OvenModes';
import { OvenPicker } from './shared/OvenPicker';
import { StatusLine } from './StatusLine';
import { WarningBar } from './WarningBar';

export default function KavraMicro() {
  const styles = useStyles();
  const t = useText();
  const { device, values, nameOf, write } = usePanelDevice();
  const { idle, running, paused, preheating, failed, locked, counts, warning } = ovenState(values);
  const [left, setLeft] = useTimeLeft(device.uuid, values, counts);
  /** The mode that is being set up. */
  const [picked, setPicked] = useState<OvenWorkMode>();
  const mode = ovenModeOf(values.mode);
  const active = running || paused;
  // Whatever was being changed has ended.
  const [wasIdle, setWasIdle] = useState(idle);
  if (wasIdle !== idle) {
    setWasIdle(idle);
    setPicked(undefined);
  }

  const settable = !failed && !preheating && !locked;

  function start(record: OvenRecord) {
    const send = () => void write([{ funNo: 'multi_start', value: JSON.stringify(record), hold: true }]);
    if (idle) return startOnce(device.uuid, ['status'], send);
    send();
    setLeft(secondsOf(record.hour_set, record.minute_set, record.second_set));
  }

  function phase() {
    if (preheating) return `${t('当前')} ${values.cur_temperature ?? ''}℃`;
    return paused ? t('暂停中') : nameOf('status');
  }
  const status = idle ? [t('待机中')] : [phase(), nameOf('mode') || (mode ? t(mode.name) : '')];
  const send = (next: string) => !locked && write([{ funNo: 'status', value: next, hold: true }]);
  const bar = idle ? undefined : (
    <RunBar
      buttons={[
        { icon: 'kavra_fsr_stop', label: t('cancel'), dimmed: locked, onPress: () => send('cancel') },
        active && {
          icon: running ? 'kavra_pause' : 'kavra_running',
          label: t(running ? 'pause' : 'start'),
          lit: true,
          dimmed: locked,
          onPress: () => send(running ? 'pause' : 'start'),
        },
      ]}
    />
  );
  return (
    <PanelColumn footer={bar}>
      <WarningBar text={warning && t(warning)} />
      {locked || !(idle || failed) ? <ChildLock locked={locked} /> : null}
      <View style={styles.upper}>
        <StagePicture dimmed={locked} name={active ? 'panel/oven/open' : 'panel/oven/close'} width={400} />
        <StatusLine texts={status} resting={idle} />
      </View>
      <Fold />
      <View style={styles.lower}>
        {idle ? (
          <OvenModes disabled={!settable} onChoose={setPicked} />
        ) : (
          <>
            {active && !preheating && !failed ? (
              <View accessible role="timer" aria-label={`${t('剩余时间')} ${formatTime(left)}`} style={styles.left}>
                <Text style={styles.caption}>{t('剩余时间')}</Text>
                <Text style={styles.clock}>{formatTime(left)}</Text>
              </View>
            ) : null}
            <Work mode={mode} onAdjust={canAdjust(mode) && settable ? () => setPicked(mode) : undefined} />
          </>
        )}
      </View>
      <OvenPicker mode={picked} running={idle ? undefined : values} onClose={() => setPicked(undefined)} onStart={start} />
    </PanelColumn>
  );
}

/** The seconds left: those that the oven reports or answers, whichever comes later, counted down here. */
function useTimeLeft(deviceId: string, values: FunValMap, counts: boolean) {
  const [left, restart] = useCountdown(secondsOf(values.work_hour, values.work_minute, values.work_second), counts);
  const { data } = useLoad((options) => ServiceApi.getCurrentStatus({ deviceId }, options), [deviceId], { retries: true });
  const take = useEffectEvent(restart);
  useEffect(() => {
    const { work_hour, work_minute, work_second } = data ?? {};
    // An oven may answer without a time.
    if ([work_hour, work_minute, work_second].some((part) => part !== undefined)) take(secondsOf(work_hour, work_minute, work_second));
  }, [data]);
  return [left, restart] as const;
}

/** What runs, and how it is set up. */
function Work({ mode, onAdjust }: { mode: OvenWorkMode | undefined; onAdjust?: () => void }) {
  const styles = useStyles();
  const t = useText();
  const { values, nameOf } = usePanelDevice();
  const assists = assistsOf(mode);
  function setting() {
    if (values.mode === 'unfreeze_1') return { text: joinWords(values.weight || '-', t('克')), caption: t('重量') };
    if (values.mode === 'microwave_1') return { text: nameOf('fire_power') || '-', caption: t('火力') };
    return { text: `${values.temperature || '-'}℃`, caption: t('温度') };
  }
  const time = joinWords(values.hour_set || 0, t('时'), values.minute_set || 0, t('分'));
  return (
    <View style={styles.work}>
      <View style={styles.mode}>
        <ChoiceTile
          wide
          icon={mode?.work_mode ?? 'pure_preheat'}
          title={nameOf('mode') || (mode ? t(mode.name) : '-')}
          text={mode && t(mode.content)}
          action={onAdjust && { label: t('param_settings'), onPress: onAdjust }}
          onPress={onAdjust}
        />
      </View>
      <ReadingsCard readings={[setting(), { text: time, caption: t('时间') }]} />
      {assists.fire || assists.steam ? (
        <ReadingsCard
          readings={[
            !!assists.fire && { text: nameOf('fire_power') || '-', caption: t('微波') },
            assists.steam && { text: nameOf('steam_quantity') || '-', caption: t('蒸汽') },
          ]}
        />
      ) : null}
    </View>
  );
}

/** Locks at once after a question, and unlocks without one. */
function ChildLock({ locked }: { locked: boolean }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const { write } = usePanelDevice();
  async function toggle() {
    if (locked || (await systemAlert({ content: t('确认开启童锁吗'), okText: t('ok1') })))
      write([{ funNo: 'child_lock', value: !locked, hold: true }]);
  }
  return (
    <Press role="switch" aria-checked={locked} aria-label={t('child_locl')} style={styles.lock} onPress={() => void toggle()}>
      <AppIcon name={locked ? 'heater_lock_off' : 'heater_lock_on'} size={size(60)} color={locked ? theme.logo : theme.iconDefaultColor} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  upper: { alignSelf: 'stretch', alignItems: 'center', gap: size(30) },
  lower: { alignSelf: 'stretch', alignItems: 'center', gap: size(30), paddingTop: size(30), paddingBottom: size(40) },
  left: { alignItems: 'center', gap: size(8) },
  caption: { fontSize: size(24), color: theme.listTextSub },
  clock: { fontSize: size(100), fontWeight: '300', fontVariant: ['tabular-nums'], color: theme.textDefault },
  work: { alignSelf: 'stretch' },
  mode: { width: size(694), maxWidth: '100%', alignSelf: 'center', marginBottom: size(20) },
  lock: {
    position: 'absolute',
    zIndex: 1,
    top: size(96),
    right: size(28),
    width: size(88),
    height: size(88),
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
