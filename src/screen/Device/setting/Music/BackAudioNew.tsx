import { checkParseInt, checkParseJson } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { useDeviceFunValMap } from '#/core/home/values';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { Translate } from '#/screen/Pick/time/texts';
import { useSettings } from '../context';
import type { Row, RowOption } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { systemRows } from './systemRows';

/** When the host switches itself off: after so many minutes, or after so many songs. */
function shutdownOptions(t: Translate): RowOption[] {
  const option = (label: string, command: object) => ({ label, value: JSON.stringify(command) });
  return [
    option(t('time_turn_off'), { Times: 0, Programs: 0 }),
    ...[10, 20, 30, 60, 90, 120].map((minutes) => option(joinWords(minutes, t('min_desc')), { Times: minutes })),
    option(t('music_current_off'), { Programs: 1 }),
    ...[3, 5, 7].map((count) => option(t('music_num_off', { count }), { Programs: count })),
  ];
}

function timeLeft(t: Translate, timer: string | undefined) {
  const { remainTime, remainSecond, remainCount } = checkParseJson(timer);
  const [minute, second, songs] = [remainTime, remainSecond, remainCount].map((each) => checkParseInt(each)) as [number, number, number];
  if (minute > 0) return second > 0 ? t('time_left_has_seconds', { minute, second }) : t('time_left_only_minute', { time: minute });
  return songs > 0 ? t('time_left_songs', { time: songs }) : '';
}

/** The newer BackAudio host. */
export default function BackAudioNew() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const timer = useDeviceFunValMap(deviceId).add_timer;
  const pages: Row[] = [
    { title: t('host_information'), onPress: () => goTo('BackNewHost', { deviceId }) },
    { title: t('push_settings'), onPress: () => goTo('BackNewPush', { deviceId }) },
    { title: t('级联设置'), onPress: () => goTo('BackNewCascade', { deviceId }) },
  ];
  const features: Row[] = [
    { kind: 'switch', title: t('音量保护状态'), needs: 'vol_protect', write: { fun: 'vol_protect', hold: true } },
    { kind: 'switch', title: t('免打扰'), needs: 'no_disturb', write: { fun: 'no_disturb', hold: true } },
    {
      kind: 'choice',
      as: 'wheel',
      title: t('delayed_shutdown'),
      needs: 'add_timer',
      value: timeLeft(t, timer),
      options: shutdownOptions(t),
      write: { fun: 'add_timer', hold: false, sendOnly: true },
    },
  ];
  return <SettingRows device={device} groups={[{ rows: pages }, { rows: features }, { rows: systemRows(t, 'system_op') }]} />;
}
