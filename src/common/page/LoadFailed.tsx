import { useText } from '#/locales/text';
import { CommonEmptyView } from './CommonEmptyView';

/** Stands in the place of content that could not be loaded. */
export function LoadFailed({ retry }: { retry: () => void }) {
  const t = useText();
  return <CommonEmptyView type="net" title={t('loadFailed')} btnText={t('refresh')} onPress={retry} />;
}
