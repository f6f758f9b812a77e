import { toast } from '#/common/overlay/toast';
import { checkParseInt } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { applyWrites } from '#/core/home/control';
import { useFunChange } from '#/core/home/useFunChange';
import { useDeviceFunValMap } from '#/core/home/values';
import { isSingleChannel } from '#/device/music';
import { playTimeText } from '#/device/musicClock';
import { useText, type TextKey } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useSettings } from '../context';
import type { Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { useObjectFuns } from '../kit/useObjectFuns';
import { memberSwitch } from './memberSwitch';
import { systemRows } from './systemRows';
import { useBroadcastRow } from './useHostRows';

const NEVER = '-1';

const updateNews: Partial<Record<string, TextKey>> = { 0: 'update_complete', 1: 'update_complete', 2: 'update_check' };

export default function Yodar() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const values = useDeviceFunValMap(deviceId);
  const party = useObjectFuns(deviceId)('party');
  useFunChange(deviceId, 'upload_app', (state) => {
    const news = updateNews[state];
    if (news) toast(t(news));
  });

  /** In seconds. */
  const timer = checkParseInt(values.add_timer, -1);
  async function shutDownAfter(seconds: string) {
    applyWrites(deviceId, [seconds === NEVER ? { funNo: 'delete_timer', value: true } : { funNo: 'add_timer', value: seconds }]);
  }
  const minutes = [1, 5, 30, 60].map((each) => ({ label: joinWords(each, t('min_desc')), value: String(each * 60) }));

  const pages: Row[] = [
    { title: t('host_information'), onPress: () => goTo('YodarHost', { deviceId }) },
    { title: t('push_settings'), onPress: () => goTo('YodarChannel', { deviceId }) },
  ];
  const features: Row[] = [
    memberSwitch(party, 'remoteControl', t('remote_control')),
    !isSingleChannel(values) && {
      kind: 'choice',
      as: 'wheel',
      title: t('delayed_shutdown'),
      value: timer >= 0 ? playTimeText(timer) : '',
      current: '',
      options: [...minutes, { label: t('never'), value: NEVER }],
      write: { everybody: shutDownAfter },
    },
  ];
  const service: Row[] = [
    { kind: 'command', title: t('upload_log'), write: { fun: 'upload_log', hold: false }, done: [t('upload_success')] },
    { kind: 'command', title: t('detection_and_update'), write: { fun: 'upload_app', hold: false, forAdmins: true } },
  ];
  const groups = [pages, features, systemRows(t), service, [useBroadcastRow(255)]].map((rows) => ({ rows }));
  return <SettingRows device={device} groups={groups} />;
}
