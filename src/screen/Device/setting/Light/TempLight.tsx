import { toast } from '#/common/overlay/toast';
import { wholeDeviceList } from '#/core/home/refresh';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { isAccepted } from '#/core/request/accepted';
import { useText } from '#/locales/text';
import { selectRecords } from '#/screen/Pick/selectRecords';
import { CategoryEnum } from '#/service/kinds';
import { useSettings } from '../context';
import { endRow, setLimit } from '../kit/FunLimits';
import { LimitKind, type End } from '../kit/limits';
import type { Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { SyncMark } from '../kit/SyncMark';
import { endsToCopy, tempRefusal } from './tempRange';

const otherTempLights = async (deviceId: string) =>
  (await wholeDeviceList()).filter(
    ({ uuid, categoryId, pageType }) => uuid !== deviceId && categoryId === CategoryEnum.light && pageType === 'templight',
  );

async function copyRange(range: Record<End, number>, deviceId: string) {
  const target = await ServiceApi.getLightConfigDTO({ deviceId });
  for (const end of endsToCopy(range, target))
    await ServiceApi.setFunValConfig({ deviceId, funNo: 'temp', val: range[end], valType: LimitKind[end] });
}

export default function TempLight() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad(() => ServiceApi.getLightConfigDTO({ deviceId }, { silent: true }), [deviceId], { retries: true });
  const { minTemp: min, maxTemp: max } = config.data ?? {};

  async function copy() {
    if (min === undefined || max === undefined) {
      if (config.loading) return;
      config.reload();
      return toast(t('loadFailed'));
    }
    const fetchAllData = () => otherTempLights(deviceId);
    const choice = await selectRecords({ fetchAllData, showAllSelect: true, showFilter: true, notshowCategory: true });
    for (const id of choice?.ids ?? []) void isAccepted(copyRange({ min, max }, id));
  }

  const rowOf = (end: End): Row => ({
    ...endRow(end, t),
    placeholder: t(`combined_color_temp_${end}imum_value`),
    current: { min, max }[end],
    // Without a configuration the check refuses every value, and says so.
    disabled: false,
    check(text) {
      const refusal = tempRefusal(end, text, config.data ?? {});
      return refusal && t(...refusal);
    },
    write: { service: (text) => setLimit(deviceId, 'temp', end, text) },
  });

  const sync = { title: t('color_temp_setting'), children: <SyncMark text={t('sync_temp')} />, arrow: false, onPress: adminOnly(copy) };
  return <SettingRows device={device} source={config} groups={[{ rows: [sync, rowOf('min'), rowOf('max')] }]} />;
}
