import { useOneAtATime } from '#/common/button/useOneAtATime';
import { adminOnly } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { useSettings } from '../context';
import { BindBlock } from '../kit/BindBlock';
import { optionsOf, type Row } from '../kit/rows';
import { SettingRows } from '../kit/SettingRows';
import { propertyChoiceRow, useProperties } from '../property/kit';
import { combine } from './combine';

const displayProperties = ['angle_direction', 'position_show_mode', 'c_show_open_type', 'anime_show_mode'];

/** The motor's direction, the devices bound to opening and closing, combining with a second curtain, and how the page draws it. */
export default function Curtain() {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const { device } = useSettings();
  const deviceId = device.uuid;
  const config = useLoad(() => ServiceApi.getCurtainExConfig({ deviceId }, { silent: true }), [deviceId], {
    shows: 'bindings',
    retries: true,
  });
  const properties = useProperties(deviceId, { retries: true });

  const modes = optionsOf(config.data?.modes);
  const direction: Row = !!config.data?.canSetControlMode && {
    kind: 'choice',
    as: 'wheel',
    title: t('transfer_direction'),
    prompt: t('select_status'),
    options: modes,
    current: modes.find(({ label }) => label === config.data?.controlModeName)?.value,
    write: { service: (funVal) => ServiceApi.setCurtainControlMode({ deviceId, funVal }) },
  };
  const bindings = (['open', 'close'] as const).map((bindKey) => (
    <BindBlock
      key={bindKey}
      title={t(`curtain_${bindKey}_bind`)}
      bound={config.data?.[`${bindKey}List`]}
      boundNow={async () => (await ServiceApi.getCurtainExConfig({ deviceId }, { fresh: true }))[`${bindKey}List`]}
      candidates={async () => (await ServiceApi.deviceGetBindDeviceList({ deviceId, bindKey })).list ?? []}
      save={(ids) => ServiceApi.deviceSaveBindDevices({ deviceId, bindKey, ids })}
    />
  ));
  const combination = { title: t('combined_curtain'), onPress: adminOnly(() => oneAtATime(() => combine(device))) };
  return (
    <>
      <SettingRows device={device} source={config} groups={[{ rows: [direction] }, ...bindings, { rows: [combination] }]} />
      <SettingRows
        device={device}
        source={properties}
        groups={displayProperties.map((key) => ({ rows: [propertyChoiceRow(properties.data, key)] }))}
      />
    </>
  );
}
