import { useEffect, useEffectEvent, useRef } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { CommonImage } from '#/common/display/CommonImage';
import { halo } from '#/common/display/halo';
import { applyWrites } from '#/core/home/control';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { exitCountdown, offeredModes, setArmed, silenceAlarm } from '#/device/security';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { useSecurity, useSyncedTime } from '../../tile/useSecurity';
import { IconValueItem } from '../kit/IconValueItem';
import { PageText } from '../kit/PageText';
import { Fold, Gap, PanelColumn, Stage } from '../kit/PanelColumn';
import { colors } from './colors';

const phaseTexts = { arming: 'combined_start_security', disarmed: 'disarm', armed: 'fortification_start' } as const;

const modes = {
  away: { glyph: 'security_mode_go_out', text: 'out_security' },
  home: { glyph: 'security_mode_at_home', text: 'stay_safe_at_home' },
} as const;

/** The home's alarm. */
export default function Security() {
  const styles = useStyles();
  const t = useText();
  const { theme } = useTheme(colors);
  const isLow = useIsLow();
  const { uuid: deviceId, online } = usePageDevice();
  const isOffline = online === false;
  const { state, left = 0, alarm, arm } = useSecurity(deviceId);
  const record = useLoad((options) => ServiceApi.getSecurityDTO({ deviceId }, options), [deviceId], {
    shows: 'settings',
    retries: true,
  }).data;
  useSyncedTime(deviceId, { isArming: state.phase === 'arming', alarm });
  return (
    <PanelColumn>
      <Gap weight={2} />
      <Stage>
        <Shield shown={alarm ? 'alarming' : state.phase} left={left} isPast={isOffline && !alarm} />
      </Stage>
      {alarm ? (
        <PageText units={36} style={styles.state}>
          {left > 0 ? t('alarm_after_second', { count: left }) : t('call_police')}
        </PageText>
      ) : (
        <PageText units={36} aria-live="polite" style={[styles.state, { color: isOffline ? theme.text9 : theme[`${state.phase}Text`] }]}>
          {t(isOffline ? 'offline' : phaseTexts[state.phase])}
        </PageText>
      )}
      <Fold />
      {alarm ? (
        <>
          <Cause deviceId={deviceId} />
          <Button label={t('disarm_alarm')} style={styles.silence} onPress={() => applyWrites(deviceId, silenceAlarm)} />
        </>
      ) : null}
      <Gap weight={3} />
      {/* The rows keep their room, so that the disc doesn't jump when one of them goes. */}
      <View style={[!alarm && styles.modes, isOffline && styles.pastModes]}>
        {offeredModes(state).map((mode) => (
          <IconValueItem key={mode} iconName={modes[mode].glyph} iconColor={theme.modeGlyph} title={t(modes[mode].text)}>
            <ToggleSwitch
              name={t(modes[mode].text)}
              value={state.mode === mode}
              onValueChange={(on) => (on ? arm(mode, exitCountdown(record)) : applyWrites(deviceId, setArmed(mode, false)))}
            />
          </IconValueItem>
        ))}
      </View>
      {isLow ? <Gap weight={3} /> : null}
    </PanelColumn>
  );
}

type ShieldProps = {
  shown: keyof typeof phaseTexts | 'alarming';
  left: number;
  /** Nobody knows whether it is still so. */ isPast: boolean;
};

function Shield({ shown, left, isPast }: ShieldProps) {
  const styles = useStyles();
  const t = useText();
  const { theme, scheme } = useTheme(colors);
  return (
    <View style={[styles.frame, isPast && styles.past]}>
      {shown === 'disarmed' || isPast ? null : (
        <View style={[styles.halo, halo(theme[shown]), { opacity: scheme === 'dark' ? 0.3 : 0.4 }]} />
      )}
      <CommonImage fills fit="contain" name={`panel/security/${shown}`} />
      {shown === 'arming' ? (
        <Text role="timer" allowFontScaling={false} style={styles.left}>
          {left}
          <Text style={styles.unit}>{t('second')}</Text>
        </Text>
      ) : null}
    </View>
  );
}

/** Which sensor has set the alarm off, and when. */
function Cause({ deviceId }: { deviceId: string }) {
  const styles = useStyles();
  const t = useText();
  const info = useLoad(() => ServiceApi.getSecurityAlarmInfo({ deviceId }), [deviceId], { retries: true });
  const { time = '', alarmInfo = '' } = info.data ?? {};
  // The cause may be known later than the alarm, which doesn't say so. It only goes on reporting, such as its countdown. A report that
  // comes while the service is being asked waits, for the answer might never be shown if each second brought a new question.
  const isOutdated = useRef(false);
  function ask() {
    isOutdated.current = info.loading;
    if (!info.loading) info.reloadSilently();
  }
  useOnEvents([`device_report_${deviceId}`, 'pushes_missed'], ask);
  const onAnswer = useEffectEvent(() => isOutdated.current && ask());
  useEffect(() => {
    if (!info.loading) onAnswer();
  }, [info.loading]);
  return (
    <View accessible role="alert" style={styles.cause}>
      <Text style={styles.caption}>{t('trigger_security_sensors')}</Text>
      <PageText>{`${time} ${alarmInfo}`}</PageText>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  frame: { width: size(480), height: size(480) },
  past: { opacity: 0.5 },
  pastModes: { opacity: 0.7 },
  halo: { position: 'absolute', top: -size(135), left: -size(135), width: size(750), height: size(750), pointerEvents: 'none' },
  // In the middle of the ring that is drawn on the shield.
  left: {
    position: 'absolute',
    top: size(188),
    width: '100%',
    textAlign: 'center',
    fontSize: size(56),
    lineHeight: size(80),
    fontWeight: '500',
    fontVariant: ['tabular-nums'],
    color: theme.white,
  },
  unit: { fontSize: size(24) },
  state: { marginTop: size(50), marginHorizontal: size(28), fontWeight: '500' },
  cause: { margin: size(40), alignItems: 'center', gap: size(10) },
  caption: { fontSize: size(24), color: theme.listTextSub },
  silence: { width: size(400) },
  modes: { minHeight: 2 * (size(150) + size(20)), justifyContent: 'flex-end' },
}));
