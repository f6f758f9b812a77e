import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useOnReturn } from '#/navigation/useOnReturn';
import { BindBlock } from './kit/BindBlock';
import { BindType, deviceBinding } from './kit/binding';

/** The devices that follow this device's switch, or its one key for curtains. */
export function SwitchBindings({ deviceId, oneKeyCurtain = false }: { deviceId: string; oneKeyCurtain?: boolean }) {
  const t = useText();
  const { data, reloadSilently } = useLoad(
    (options) => ServiceApi.getBindedDeviceList({ deviceId, oneKeyCurtain }, options),
    [deviceId, oneKeyCurtain],
    {
      shows: 'bindings',
      retries: true,
    },
  );
  useOnReturn(reloadSilently);
  return (
    <BindBlock
      title={t(oneKeyCurtain ? 'bind_one_key_switch' : 'bind_switch')}
      bound={data?.list}
      boundNow={async () => (await ServiceApi.getBindedDeviceList({ deviceId, oneKeyCurtain }, { fresh: true }))?.list}
      {...deviceBinding({ deviceId, bindType: oneKeyCurtain ? BindType.oneKeyCurtain : undefined })}
    />
  );
}
