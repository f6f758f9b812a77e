import { useState } from 'react';
import { Button } from '#/common/button/Button';
import { Press } from '#/common/button/Press';
import { SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useFun } from '#/core/home/useFun';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { Tick } from '#/screen/Pick/records/Tick';
import { DeviceLine } from '../kit/DeviceLine';

/** Which of its bound devices a scene remote controls. */
export default function RemoteSelectScreen({ params: { deviceId } }: { params: ParamsOf<'RemoteSelectScreen'> }) {
  const t = useText();
  const leave = useLeave();
  const { data, loading, reload } = useLoad(() => ServiceApi.getHasBindDeviceList({ deviceId }), [deviceId]);
  const control = useFun({ uuid: deviceId }, 'control_device');
  // A choice counts until the remote itself reports another device.
  const [chosen, setChosen] = useState<{ instead: string; id: string }>();
  const marked = chosen && chosen.instead === control.value ? chosen.id : control.value;

  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (data.length === 0) return <CommonEmptyView type="device" title={t('no_device')} />;

  function confirm() {
    control.send(data?.some(({ uuid }) => uuid === marked) ? marked : '', { hold: true });
    leave();
  }
  return (
    <SettingList
      groups={data.map((device) => ({
        rows: [
          <Press
            key={device.uuid}
            role="radio"
            aria-label={device.name}
            aria-checked={device.uuid === marked}
            onPress={() => setChosen({ instead: control.value, id: device.uuid === marked ? '' : device.uuid })}
          >
            <DeviceLine device={{ ...device, iconIndex: device.iconIndex ?? 'scene_control_device' }}>
              <Tick on={device.uuid === marked} />
            </DeviceLine>
          </Press>,
        ],
      }))}
    >
      <Button label={t('ok1')} onPress={confirm} />
    </SettingList>
  );
}
