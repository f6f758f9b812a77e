import type { StyleProp, ViewStyle } from 'react-native';
import { useOnReconnect } from '#/core/loading/useOnReconnect';
import { useText } from '#/locales/text';
import { CommonEmptyView } from './CommonEmptyView';

type Props = { title?: string; btnText?: string; retry: () => void; style?: StyleProp<ViewStyle> };

/** Stands in the place of content that could not be loaded. It tries again by itself once there is a network. */
export function LoadFailed({ title, btnText, retry, style }: Props) {
  const t = useText();
  useOnReconnect(retry);
  return <CommonEmptyView type="net" title={title ?? t('loadFailed')} btnText={btnText ?? t('重试')} style={style} onPress={retry} />;
}
