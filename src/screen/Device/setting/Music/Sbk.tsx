import { rebase } from '#/core/format/rebase';
import { adminOnly } from '#/core/home/rights';
import { useFun } from '#/core/home/useFun';
import { useDeviceFunValMap } from '#/core/home/values';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { marked, RowKind, selectRecords } from '#/screen/Pick/selectRecords';
import { useSettings } from '../context';
import { plainOptions, type Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { useBroadcastRow, useSyncRow, useWakeWordsRow } from './useHostRows';

const silent = { silent: true };

/** Chooses the devices or scenes that the host's voice control may reach. */
async function editVoiceMap(deviceId: string, type: number, reload: () => void) {
  const load = async () =>
    (await ServiceApi.musicGetVoiceMapSelectList({ deviceId, type, categoryIds: '', structIds: '' }, silent)).lst ?? [];
  const choice = await selectRecords({
    type,
    showFilter: true,
    notshowCategory: type === RowKind.scene,
    fetchAllData: load,
    save: async (_, edited, opened) =>
      ServiceApi.musicUpdateDeviceVoiceMaps({ deviceId, type, body: rebase({ opened, edited, newest: marked(await load()) }) }, silent),
  });
  if (choice) reload();
}

/** An SBK host, or a Smatek host of the kind `zxf_music`. */
export default function Sbk() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const isSbk = device.pageType === 'sbk';
  const config = useLoad(() => ServiceApi[isSbk ? 'getSbkConfigDTO' : 'getPadConfigDTO']({ deviceId }, silent), [deviceId, isSbk], {
    shows: 'settings',
    retries: true,
  });
  const { canAuthVoice, canNotifyPic, picNum = 0, showBroadCastSetting } = config.data ?? {};
  const sync = useSyncRow();
  const broadcast = useBroadcastRow();
  const wakeWords = useWakeWordsRow();
  const channel = useDeviceFunValMap(deviceId).chselect;
  const joined = useFun(device, 'chsameplay').on;

  const voiceMap = (title: string, type: number): Row => ({ title, onPress: adminOnly(() => editVoiceMap(deviceId, type, config.reload)) });
  const shownChannel = Number(channel) === 1 ? '1' : '2';
  const channelRow: Row = joined
    ? { title: t('channel_switch'), value: shownChannel }
    : {
        kind: 'choice',
        as: 'wheel',
        title: t('channel_switch'),
        prompt: t('select_channel'),
        options: plainOptions([1, 2]),
        current: shownChannel,
        write: { fun: 'chselect', hold: true },
      };
  return (
    <SettingRows
      device={device}
      source={config}
      groups={[
        isSbk && { rows: [sync] },
        canAuthVoice && { rows: [voiceMap(t('voice_device'), RowKind.device), voiceMap(t('voice_intelligence'), RowKind.scene)] },
        channel !== undefined && {
          rows: [channelRow, { kind: 'switch', title: t('channel_co_broadcast'), write: { fun: 'chsameplay', hold: true } }],
        },
        canNotifyPic && { rows: [{ title: t('upload_pictures'), onPress: () => goTo('FamilyPhoto', { deviceId, picNum }) }] },
        showBroadCastSetting && { rows: [broadcast] },
        !isSbk && { rows: [wakeWords] },
      ]}
    />
  );
}
