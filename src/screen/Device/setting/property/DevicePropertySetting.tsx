import { useOneAtATime } from '#/common/button/useOneAtATime';
import { SettingList } from '#/common/list/SettingList';
import { Loading } from '#/common/overlay/Loading';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { NotLoaded } from '#/common/page/NotLoaded';
import { changeDeviceConfig } from '#/core/home/deviceConfig';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { headingRow } from '../kit/rows';
import { SyncMark } from '../kit/SyncMark';
import { useProperties, writeProperty } from './kit';
import { editorLines, type PropertyLine } from './layout';
import { PropertyRow } from './PropertyRow';

export default function DevicePropertySetting({ params: { deviceId } }: { params: ParamsOf<'DevicePropertySetting'> }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  const properties = useProperties(deviceId);
  const { data } = properties;

  async function write({ property, editor }: PropertyLine, value: string | number) {
    const overlay = Loading.show();
    const accepted = await (editor === 'range'
      ? changeDeviceConfig(deviceId, { [property.key]: value })
      : writeProperty(deviceId, property, value));
    overlay.close();
    toast(t(accepted ? 'DevicePropertySetting_modify_success' : 'DevicePropertySetting_modify_fail'));
    // Should only the answer have been lost, the service has the new value.
    if (!accepted) return properties.reloadSilently();
    properties.update((all) => all.map((each) => (each.key === property.key ? { ...each, value } : each)));
    properties.reload();
  }

  const rows = editorLines(data ?? []).map((line) =>
    typeof line === 'string' ? (
      headingRow(t(line))
    ) : (
      <PropertyRow
        key={line.property.key}
        line={line}
        onWrite={(value) => oneAtATime(() => write(line, value))}
        onSync={() => goTo('SyncPropertyScreen', { deviceId, syncPropName: line.property.key })}
      />
    ),
  );
  const copy = {
    title: t('批量操作'),
    children: <SyncMark text={t('sync_to_other_devices')} />,
    arrow: false,
    onPress: () => (data?.length ? goTo('BatchSyncPropertyScreen', { deviceId }) : toast(t('no_syncable_properties'), 'center')),
  };
  return (
    <BasePage headerTitle={t('设备属性')}>
      {data ? <SettingList groups={[{ rows }, { rows: [copy] }]} /> : <NotLoaded {...properties} />}
    </BasePage>
  );
}
