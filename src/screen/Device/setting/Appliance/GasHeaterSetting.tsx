import { useState } from 'react';
import { WheelPickerModal } from '#/common/overlay/WheelPickerModal';
import { toast } from '#/common/overlay/toast';
import { checkParseInt } from '#/core/format/check';
import { joinWords } from '#/core/format/words';
import { getDeviceFunMaxVal, getDeviceFunMinVal, getDeviceFunStepVal } from '#/device/funs';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useRouteHost } from '../../music/useRouteHost';
import { useLiveDevice } from '../../panel/kit/usePanelDevice';
import { SettingRowsPage } from '../kit/SettingRows';
import { RadioRow } from './RadioRow';

const MIN_SECONDS = 30;

/** How hot water is kept ready: started at the tap, and saving energy or kept warm for a time. */
export default function GasHeaterSetting({ params: { deviceId } }: { params: ParamsOf<'GasHeaterSetting'> }) {
  const t = useText();
  const { device, values, write } = useLiveDevice(useRouteHost(deviceId));
  const [choosing, setChoosing] = useState(false);
  const seconds = Math.max(0, checkParseInt(values.kw_zero_time));
  const facts = { funList: device.funList ?? [] };
  const least = getDeviceFunMinVal(facts, 'kw_zero_time', 0);
  const most = getDeviceFunMaxVal(facts, 'kw_zero_time', 1500);
  const step = Math.max(1, getDeviceFunStepVal(facts, 'kw_zero_time', 6));
  const minuteRows = Array.from({ length: Math.floor(most / 60) - Math.floor(least / 60) + 1 }, (_, row) => Math.floor(least / 60) + row);
  const secondRows = Array.from({ length: Math.ceil(60 / step) }, (_, row) => row * step);
  const start = [minuteRows.indexOf(Math.floor(seconds / 60)), Math.min(Math.round((seconds % 60) / step), secondRows.length - 1)];

  const preheat = (value: string) => write([{ funNo: 'zero_preheat_set', value }]);

  function keepWarm([minuteRow = 0, secondRow = 0]: number[]) {
    const total = 60 * (minuteRows[minuteRow] ?? 0) + (secondRows[secondRow] ?? 0);
    if (total < MIN_SECONDS) return toast(t('time_cannot_less_than_30s'));
    if (total > most) return toast(t('time_max_set_to_seconds', { count: most }));
    write([
      { funNo: 'zero_preheat_set', value: false },
      { funNo: 'kw_zero_time', value: total },
    ]);
  }

  const duration = joinWords(Math.floor(seconds / 60), t('min_desc'), seconds % 60, t('second'));
  return (
    <SettingRowsPage
      device={device}
      groups={[
        {
          title: t('zero_cold_water_start_mode'),
          rows: [
            {
              kind: 'switch',
              icon: 'gas_heater_click',
              title: t('点动零冷水'),
              explain: t('开启后，可在水龙头或花洒便捷启动'),
              write: { fun: 'ins_zero_water', hold: false },
            },
          ],
        },
        {
          title: t('zero_cold_water_preheat_time'),
          rows: [
            <RadioRow
              key="saving"
              title={t('节能零冷水')}
              explain={t('缩短时常，节能省气')}
              chosen={values.zero_preheat_set === 'true'}
              onPress={() => preheat('true')}
            />,
            <RadioRow key="warm" title={t('保温零冷水')} chosen={values.zero_preheat_set === 'false'} onPress={() => preheat('false')} />,
            { title: t('选择保温时长'), value: duration, onPress: () => setChoosing(true) },
          ],
        },
      ]}
    >
      <WheelPickerModal
        visible={choosing}
        close={() => setChoosing(false)}
        titleText={t('选择保温时长')}
        isCascader={false}
        selectedValue={start.map((row) => Math.max(0, row))}
        selectedData={[minuteRows.map((row) => joinWords(row, t('min_desc'))), secondRows.map((row) => joinWords(row, t('second')))]}
        onConfirmOk={keepWarm}
      />
    </SettingRowsPage>
  );
}
