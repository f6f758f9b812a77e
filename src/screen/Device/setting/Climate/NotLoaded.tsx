import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useText } from '#/locales/text';

/** Stands in for a page whose record is on its way, or didn't come. */
export function NotLoaded({ loading, reload }: { loading: boolean; reload: () => void }) {
  const t = useText();
  return loading ? <CommonListLoading /> : <CommonEmptyView type="net" title={t('loadFailed')} btnText={t('重试')} onPress={reload} />;
}
