import { useState } from 'react';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { BindBlock } from '../kit/BindBlock';
import { SetTempRangeGroup } from '../kit/FunLimits';
import { SettingRows } from '../kit/SettingRows';
import { aiModeRows, modeEntries } from './sectionRows';

export default function FloorHeat() {
  const t = useText();
  const { device, configInfo } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad((options) => ServiceApi.getFloorHeatConfigDTO({ deviceId }, options), [deviceId], { retries: true });
  const [hasSaved, setHasSaved] = useState(false);
  // A device that says it can't bind is asked for its controllers only after the user has bound some.
  const lists = hasSaved || !!configInfo?.canBind;
  const controllers = useLoad(
    async (options) => (lists ? ServiceApi.getDOBindedDeviceList({ deviceId }, options) : undefined),
    [deviceId, lists],
    {
      shows: 'bindings',
      retries: true,
    },
  );

  async function save(ids: string[]) {
    try {
      await ServiceApi.saveDOBindDevices({ deviceId, body: ids });
    } catch (failure) {
      // A request that failed on its way back may have changed the list.
      controllers.reload();
      throw failure;
    } finally {
      setHasSaved(true);
    }
  }

  return (
    <SettingRows
      device={device}
      groups={[
        <BindBlock
          key="controllers"
          title={t('bind_on_off_controller')}
          bound={controllers.data?.list}
          boundNow={async () => (await ServiceApi.getDOBindedDeviceList({ deviceId }, { fresh: true })).list}
          candidates={async () => (await ServiceApi.getDOBindDeviceList({ deviceId }, { silent: true })).lst ?? []}
          save={save}
        />,
        <SetTempRangeGroup key="range" device={device} />,
        { rows: aiModeRows('floorheat', deviceId, modeEntries(config.data?.modes)) },
      ]}
    />
  );
}
