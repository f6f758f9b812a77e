import { ScrollView } from 'react-native';
import { pickPositions } from '#/common/overlay/pickPositions';
import { PageBody } from '#/common/page/PageBody';
import { valuesOf } from '#/common/slider/range';
import { gasHeaterState } from '#/device/appliance/gasHeater';
import { customModeList, type GasHeaterCustomMode } from '#/device/appliance/gasHeaterModes';
import { rangeOf } from '#/device/climate';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { useRouteHost } from '../../music/useRouteHost';
import { ChoiceTile, TileGrid } from '../../panel/kit/ChoiceTile';
import { useLiveDevice } from '../../panel/kit/usePanelDevice';

const usual = { cus_tem: { min: 35, max: 60, step: 1 }, sum_wash_tem: { min: 32, max: 60, step: 1 } };

/** The ready-made temperatures. Two of them are the user's own. */
export default function GasHeaterCustom({ params: { deviceId } }: { params: ParamsOf<'GasHeaterCustom'> }) {
  const styles = useStyles();
  const t = useText();
  const { device, values, write } = useLiveDevice(useRouteHost(deviceId));
  const { entry } = gasHeaterState(values);

  async function setDegrees({ funNo, value }: GasHeaterCustomMode) {
    if (!funNo) return;
    const offered = valuesOf(rangeOf(device, funNo, usual[funNo]));
    const start = offered.findIndex((degrees) => degrees === Number(values[funNo]));
    const row = (
      await pickPositions(
        t('选择温度'),
        [start],
        offered.map((degrees) => `${degrees}℃`),
      )
    )?.[0];
    const degrees = offered[row ?? -1];
    if (degrees === undefined) return;
    write([
      { funNo, value: degrees, hold: true },
      { funNo: 'cloud_mode', value },
    ]);
  }

  return (
    <PageBody>
      <ScrollView contentContainerStyle={styles.page}>
        <TileGrid name={t('云定制')}>
          {customModeList.map((mode) => {
            const { value, name, desc, funNo } = mode;
            const chosen = mode === entry;
            return (
              <ChoiceTile
                key={value}
                title={t(name)}
                text={desc}
                chosen={chosen}
                action={funNo && { label: `${values[funNo] || '-'}℃`, onPress: () => void setDegrees(mode) }}
                onPress={() => !chosen && write([{ funNo: 'cloud_mode', value }])}
              />
            );
          })}
        </TileGrid>
      </ScrollView>
    </PageBody>
  );
}

const useStyles = makeStyles((_, size) => ({ page: { paddingVertical: size(20) } }));
