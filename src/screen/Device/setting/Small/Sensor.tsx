import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { BindBlock } from '../kit/BindBlock';
import { BindType, deviceBinding } from '../kit/binding';

/** The temperature sensor of a climate wall panel. */
export default function Sensor() {
  const t = useText();
  const deviceId = useSettings().device.uuid;
  const { data } = useLoad((options) => ServiceApi.getAirConExConfig({ deviceId }, options), [deviceId], {
    shows: 'bindings',
    retries: true,
  });
  if (!data?.canBindTempSensor) return null;
  return (
    <BindBlock
      single
      title={t('binding_external_sensors')}
      bound={data.tempSensorList}
      boundNow={async () => (await ServiceApi.getAirConExConfig({ deviceId }, { fresh: true }))?.tempSensorList}
      {...deviceBinding({ deviceId, bindType: BindType.temperatureSensor })}
    />
  );
}
