import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { useText } from '#/locales/text';

/** Stands in for what `useLoad` has not brought yet, and offers a retry after a failure. */
export function NotLoaded({ failed, reload }: { failed: boolean; reload: () => void }) {
  const t = useText();
  return failed ? <CommonEmptyView type="net" title={t('loadFailed')} btnText={t('重试')} onPress={reload} /> : <CommonListLoading />;
}
