import { SettingList } from '#/common/list/SettingList';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useLoad } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { goTo } from '#/navigation/goTo';

/** The kinds of virtual devices. */
export default function GroupDeviceManageScreen() {
  const { data, loading, reload } = useLoad(async () => (await ServiceApi.getVirtualDeviceTypeList()).list ?? []);
  if (!data) return <NotLoaded loading={loading} reload={reload} />;
  const rows = data.map(({ typeId, typeName: title, canAdd, typeTag }) => ({
    title,
    onPress: () => goTo('VirtualDeviceList', { typeId, title, canAdd, typeTag }),
  }));
  return <SettingList groups={[{ rows }]} />;
}
