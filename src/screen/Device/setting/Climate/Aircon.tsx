import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { BindBlock } from '../kit/BindBlock';
import { BindType, deviceBinding } from '../kit/binding';
import { SetTempRangeGroup } from '../kit/FunLimits';
import { SettingRows } from '../kit/SettingRows';
import { aiModeRows, chooseSensors, modeEntries, offeredValueRows } from './sectionRows';

export default function Aircon() {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const { data: config } = useLoad((options) => ServiceApi.getAirConExConfig({ deviceId }, options), [deviceId], {
    shows: ['bindings', 'climateRules'],
    retries: true,
  });
  const modes = modeEntries(config?.modes).sort(([one], [other]) => (one < other ? -1 : 1));

  function sensorRow(fun: 'temp' | 'hum' | 'person', title: string) {
    async function choose() {
      const bound = config?.[`${fun}DeviceIds`] ?? [];
      const boundNow =
        fun === 'person' ? async () => (await ServiceApi.getAirConExConfig({ deviceId }, { fresh: true }))?.personDeviceIds : undefined;
      await chooseSensors({ kind: 'aircon', deviceId, mode: '', fun, bound, boundNow });
    }
    return { title, value: config?.[`${fun}DeviceName`], onPress: () => oneAtATime(choose) };
  }

  return (
    <SettingRows
      device={device}
      groups={[
        config?.canBindInner ? (
          <BindBlock
            key="indoorUnits"
            title={t('binding_indoor_units')}
            bound={config.innerList}
            boundNow={async () => (await ServiceApi.getAirConExConfig({ deviceId }, { fresh: true }))?.innerList}
            {...deviceBinding({ deviceId, bindType: BindType.indoorUnits })}
          />
        ) : null,
        config?.canBindTempSensor ? (
          <BindBlock
            key="sensor"
            single
            title={t('binding_external_sensors')}
            bound={config.tempSensorList}
            boundNow={async () => (await ServiceApi.getAirConExConfig({ deviceId }, { fresh: true }))?.tempSensorList}
            {...deviceBinding({ deviceId, bindType: BindType.temperatureSensor })}
          />
        ) : null,
        <SetTempRangeGroup key="range" device={device} follows />,
        { rows: offeredValueRows(device, t) },
        {
          title: t('自动化设置'),
          rows: [
            ...aiModeRows('aircon', deviceId, modes),
            config?.showTempDevice && sensorRow('temp', t('温度传感器')),
            config?.showHumDevice && sensorRow('hum', t('humidity_sensor')),
            config?.showPersonDeviceId && sensorRow('person', t('human_sensor')),
          ],
        },
      ]}
    />
  );
}
