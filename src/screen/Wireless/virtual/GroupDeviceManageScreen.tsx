import { SettingList } from '#/common/list/SettingList';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';

/** The kinds of virtual devices. */
export default function GroupDeviceManageScreen() {
  const t = useText();
  const { data, loading, reload } = useLoad(async () => (await ServiceApi.getVirtualDeviceTypeList()).list ?? []);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  if (data.length === 0) return <CommonEmptyView type="data" title={t('no_data')} />;
  const rows = data.map(({ typeId, typeName: title, canAdd, typeTag }) => ({
    title,
    onPress: () => goTo('VirtualDeviceList', { typeId, title, canAdd, typeTag }),
  }));
  return <SettingList groups={[{ rows }]} />;
}
