import { RowButton } from '#/common/button/RowButton';
import { toast } from '#/common/overlay/toast';
import { joinWords } from '#/core/format/words';
import { applyWrites } from '#/core/home/control';
import { adminOnly } from '#/core/home/rights';
import { useDevice } from '#/core/home/useDevice';
import { useFun } from '#/core/home/useFun';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getDeviceFunConfig } from '#/device/funs';
import { sends } from '#/device/remoteKey';
import { useText } from '#/locales/text';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { useSettings } from '../context';
import type { Row, RowGroup } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { SyncSpinnerAnimation } from '../kit/SyncSpinnerAnimation';
import { useLibraryRefresh } from './useLibraryRefresh';

const SYNCHRONIZING = 1;
const COMPLETED = 2;

/** A video player: the amplifier that it sounds through, and its library. */
export default function PlayerConfig() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const kind = device.pageType ?? '';
  const config = useLoad((options) => ServiceApi.getPlayerConfigDTO({ deviceId }, options), [deviceId], { retries: true });
  const { canBindAmp, ampDeviceName, ampHomeDeviceId } = config.data ?? {};
  const status = useFun(device, 'syncstatus').number;
  const refresh = useLibraryRefresh(device);

  async function bindAmplifier() {
    const choice = await selectRecords({
      fetchAllData: async () => (await ServiceApi.getAmpBindDeviceList({ deviceId }, { silent: true })).list ?? [],
      selectedValue: ampHomeDeviceId ? [ampHomeDeviceId] : [],
      singleSelect: true,
      showFilter: true,
      notshowCategory: true,
    });
    if (choice && (await isAccepted(ServiceApi.bindAmpDevice({ deviceId, ampDeviceId: choice.ids[0] ?? '' })))) config.reload();
  }

  async function syncFiles() {
    if (await applyWrites(deviceId, sends('upload_file_list')).sent) toast(t('operation_success'));
  }

  const sync: Row = {
    kind: 'command',
    title: t('synv_status'),
    value: t(status === COMPLETED ? 'sync_completed' : 'synchronizing'),
    children: status === SYNCHRONIZING ? <SyncSpinnerAnimation /> : null,
    arrow: false,
    sends: JSON.stringify({ type: 'local' }),
    write: { fun: 'syncresource', hold: false },
    done: [t(status === SYNCHRONIZING ? 'combined_synchronizing_please_wait' : 'sync_tip')],
  };
  const films: Row = {
    title: t('refresh_movire_library'),
    value: t('refresh'),
    children: refresh.running ? <SyncSpinnerAnimation /> : null,
    arrow: false,
    onPress: refresh.start,
  };
  const { minVal = 0, maxVal = 99 } = getDeviceFunConfig(device, 'image_interval') ?? {};
  const shortest = Number(minVal) || 0;
  const longest = Number(maxVal) || 0;
  const seconds = Array.from({ length: Math.max(longest - shortest, 0) + 1 }, (_, place) => String(shortest + place));
  const { properties } = useDevice(deviceId, kind === 'teli_player');
  const fileGroups: RowGroup[] = [
    {
      rows: [
        {
          kind: 'choice',
          as: 'wheel',
          title: t('set_image_interval'),
          prompt: t('select_time'),
          value: '',
          options: seconds.map((value) => ({ value, label: joinWords(value, t('second')) })),
          write: { fun: 'image_interval', hold: false },
        },
      ],
    },
    {
      rows: [
        {
          title: t('ftp_sync_files'),
          onHelp: () => toast(t('ftp_set_on_miniprogram'), 'center'),
          children: <RowButton label={t('sync')} of={t('ftp_sync_files')} onPress={() => void syncFiles()} />,
        },
      ],
    },
    { rows: [{ title: t('ftp_address'), value: properties && `ftp://${properties.ftp_ip ?? ''}:${properties.ftp_port ?? ''}` }] },
  ];
  return (
    <SettingRows
      device={device}
      groups={[
        {
          rows: [
            canBindAmp && { title: t('bind_amplifier'), value: ampDeviceName, onPress: adminOnly(bindAmplifier) },
            ['wdplayer', 'defaultplayer'].includes(kind) && sync,
            kind === 'aimei_player' && films,
          ],
        },
        ...(kind === 'teli_player' ? fileGroups : []),
      ]}
    />
  );
}
