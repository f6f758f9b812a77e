import { Button } from '#/common/button/Button';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { useHomeId } from '#/core/account/session';
import { useMayEditHome } from '#/core/home/rights';
import { useLoad } from '#/core/loading/useLoad';
import { cachedResponse } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { NoHome, useIsHomeless } from '#/screen/Home/shared/NoHome';
import { CardList, CardTab } from '#/screen/Room/shared/CardTab';
import { useTabLoad } from '#/screen/Room/shared/useTabLoad';
import { category } from '#/service/category';
import { makeStyles } from '#/theme/theme';
import { CategoryCard } from './CategoryCard';
import { setCategoryScreenGridMode, useCategoryScreenGridMode, useCategoryScreenShowBgSource } from './settings';

const shows = ['homes', 'categories', 'devices', 'language'] as const;

export default function CategoryTabScreen() {
  const t = useText();
  const homeId = useHomeId();
  const isHomeless = useIsHomeless();
  const grid = useCategoryScreenGridMode();
  const pictured = useCategoryScreenShowBgSource();
  const { data, loading, failed, reload, refresh } = useTabLoad((options) => ServiceApi.getCategoryList({}, options), shows);
  // The last response stands in until the service answers.
  const last = useLoad(() => cachedResponse(category.getCategoryList, {}).read()).data;

  function nothing() {
    if (isHomeless) return <NoHome />;
    const isListUnknown = failed ? !data : loading;
    return isListUnknown ? <NotLoaded loading={loading} reload={reload} /> : <NoCategories reload={reload} />;
  }

  return (
    <CardTab heading={t('设备分类')} grid={grid} onGrid={setCategoryScreenGridMode} onSettings={() => goTo('CategoryShowBgSourceSetting')}>
      <CardList
        key={homeId}
        items={(data ?? last?.obj)?.list ?? []}
        grid={grid}
        card={(item) => <CategoryCard category={item} grid={grid} pictured={pictured} />}
        empty={nothing()}
        onRefresh={refresh}
      />
    </CardTab>
  );
}

/** Categories come with the devices. */
function NoCategories({ reload }: { reload: () => void }) {
  const styles = useStyles();
  const t = useText();
  const add = useMayEditHome() === false ? undefined : () => goTo('WirelessDeviceListScreen');
  return (
    <CommonEmptyView type={add ? 'device' : 'data'} title={t('combined_no_yet_category')} onPicture={add}>
      {add ? <Button small label={t('add_device')} style={styles.button} onPress={add} /> : null}
      <Button small kind="quiet" label={t('refresh')} style={styles.button} onPress={reload} />
    </CommonEmptyView>
  );
}

const useStyles = makeStyles((_, size) => ({ button: { minWidth: size(360), marginTop: size(40) } }));
