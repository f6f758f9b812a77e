import type { StyleProp, ViewStyle } from 'react-native';
import { useText } from '#/locales/text';
import { CommonEmptyView } from './CommonEmptyView';

/** Stands in the place of content that could not be loaded. */
export function LoadFailed({ retry, style }: { retry: () => void; style?: StyleProp<ViewStyle> }) {
  const t = useText();
  return <CommonEmptyView type="net" title={t('loadFailed')} btnText={t('重试')} style={style} onPress={retry} />;
}
