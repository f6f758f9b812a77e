import { globalData } from '#/core/globals';
import { rebase } from '#/core/format/rebase';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { setSonosCloudLocalAutoSwitch, useSonosCloudLocalAutoSwitch } from '#/core/storage/settings';
import { useText } from '#/locales/text';
import { marked, selectRecords } from '#/screen/Pick/selectRecords';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';
import { useBroadcastRow } from './useHostRows';

const silent = { silent: true };

/** Chooses the players that play together with this one. */
async function editGroup(deviceId: string, reload: () => void) {
  const load = async () => (await ServiceApi.getSelectGroupPlayerList({ deviceId }, silent)).lst ?? [];
  const choice = await selectRecords({
    showFilter: true,
    notshowCategory: true,
    fetchAllData: load,
    save: async (_, edited, opened) =>
      ServiceApi.setGroupPlayers({ deviceId, selectIds: rebase({ opened, edited, newest: marked(await load()) }) }, silent),
  });
  if (choice) reload();
}

async function driveAtHome(on: string) {
  globalData.supportSonosLocal = on === 'true';
  setSonosCloudLocalAutoSwitch(globalData.supportSonosLocal);
}

export default function Sonos() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad(() => ServiceApi.getConfigDTO({ deviceId }, silent), [deviceId], { retries: true });
  const { showCreateGroup, showManageGroup, showRemoveGroup, showBroadCastSetting } = config.data ?? {};
  const broadcast = useBroadcastRow();
  const drivesAtHome = useSonosCloudLocalAutoSwitch();
  // Whoever listens to music may choose where it plays.
  const openGroup = () => void editGroup(deviceId, config.reload);
  return (
    <SettingRows
      device={device}
      source={config}
      groups={[
        {
          rows: [
            {
              kind: 'switch',
              title: t('cloud_local_auto_switch'),
              current: drivesAtHome,
              disabled: false,
              write: { everybody: driveAtHome },
            },
          ],
        },
        {
          rows: [
            showCreateGroup && { title: t('create_group'), onPress: openGroup },
            showManageGroup && { title: t('manage_group_deviec'), onPress: openGroup },
            showRemoveGroup && {
              kind: 'command',
              title: t('dissolve_groud'),
              question: { content: `${t('dissolve_groud_tip')}？`, okText: t('ok1') },
              write: { everybody: () => ServiceApi.removeGroupPlayers({ deviceId }) },
              done: [t('dissolve_success')],
            },
          ],
        },
        showBroadCastSetting && { rows: [broadcast] },
      ]}
    />
  );
}
