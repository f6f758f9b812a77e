import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useText } from '#/locales/text';

/** Stands in the place of a page whose `useLoad` has no data: the loading sign, or after a failure a retry. */
export function NotLoaded({ source }: { source: { loading: boolean; reload: () => void } }) {
  const t = useText();
  if (source.loading) return <CommonListLoading />;
  return <CommonEmptyView type="net" title={t('loadFailed')} btnText={t('重试')} onPress={source.reload} />;
}
