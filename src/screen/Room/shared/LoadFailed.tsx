import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { useText } from '#/locales/text';

export function LoadFailed({ retry }: { retry: () => void }) {
  const t = useText();
  return <CommonEmptyView type="net" title={t('loadFailed')} btnText={t('refresh')} onPress={retry} />;
}
