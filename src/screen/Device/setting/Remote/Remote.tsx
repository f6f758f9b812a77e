import { joinWords } from '#/core/format/words';
import { useDevice } from '#/core/home/useDevice';
import { useFun } from '#/core/home/useFun';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useOnReturn } from '#/navigation/useOnReturn';
import { useSettings } from '../context';
import { SettingRows } from '../kit/SettingRows';

/** Which devices a scene remote can control, and which one it controls now. */
export default function Remote() {
  const t = useText();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const { data, reloadSilently } = useLoad((options) => ServiceApi.getHasBindDeviceList({ deviceId }, options), [deviceId], {
    shows: 'bindings',
    retries: true,
  });
  useOnReturn(reloadSilently);
  const controlled = useDevice(useFun(device, 'control_device').value);
  return (
    <SettingRows
      device={device}
      groups={[
        {
          rows: [
            {
              title: t('bind_device_list'),
              value: data && joinWords(data.length, t('units')),
              onPress: () => goTo('RemoteBindList', { deviceId }),
            },
            {
              title: t('current_control_device'),
              value: controlled.name || t('unbound'),
              onPress: () => goTo('RemoteSelectScreen', { deviceId }),
            },
          ],
        },
      ]}
    />
  );
}
