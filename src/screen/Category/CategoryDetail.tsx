import { View } from 'react-native';
import { BasePage } from '#/common/page/BasePage';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { Pager } from '#/common/page/Pager';
import { TabBar } from '#/common/page/TabBar';
import { useLoad, type LoadOptions } from '#/core/loading/useLoad';
import { cachedCategoryDetail } from '#/core/request/operations/category';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getCategoryByCid } from '#/device/categories';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useFloors } from '#/screen/Room/shared/useFloors';
import { useListedDevices } from '#/screen/Room/shared/useListedDevices';
import { makeStyles } from '#/theme/theme';
import { useIsWide } from '#/theme/useScreenScale';
import { CategoryFloor } from './CategoryFloor';

/** One response covers the whole home; each floor takes its own rooms from it. Until it arrives, and when it fails, the last visit's stands in. */
export default function CategoryDetail({ params: { id, title } }: { params: ParamsOf<'CategoryDetail'> }) {
  const styles = useStyles();
  const t = useText();
  const isWide = useIsWide();
  const { floors, index, onIndex } = useFloors();
  const load = async (options: LoadOptions) => ServiceApi.getCategoryDetail({ categoryId: id }, options);
  const { data, loading, failed, reload, reloadSilently, refresh } = useLoad(load, [id], { shows: 'devices' });
  const detail = data ?? cachedCategoryDetail(id);
  const devices = useListedDevices(detail?.deviceList, (device) => (device.categoryId ?? id) === id, reloadSilently, failed);
  const nameKey = getCategoryByCid(id)?.nameKey;
  const name = title || (nameKey && t(nameKey));
  const page = { categoryId: id, title: name, devices, roomOrder: detail?.sortStructIds, refresh };

  function body() {
    if (!detail && devices.length === 0) return <NotLoaded loading={loading} reload={reload} />;
    if (floors.length === 0) return <CommonEmptyView type="data" title={t('no_data')} />;
    return (
      <Pager
        count={floors.length}
        index={index}
        onIndex={onIndex}
        page={(place) => <CategoryFloor key={floors[place]!.uuid} floor={floors[place]!} {...page} />}
      />
    );
  }

  return (
    <BasePage headerTitle={name}>
      <View style={isWide && styles.wideTabs}>
        {floors.length > 0 ? <TabBar large names={floors.map((floor) => floor.name)} index={index} onIndex={onIndex} /> : null}
      </View>
      {body()}
    </BasePage>
  );
}

const useStyles = makeStyles((_, size) => ({ wideTabs: { paddingHorizontal: size(18) } }));
