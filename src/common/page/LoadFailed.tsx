import type { StyleProp, ViewStyle } from 'react-native';
import { useOnReconnect } from '#/core/loading/useOnReconnect';
import { useText } from '#/locales/text';
import { CommonEmptyView } from './CommonEmptyView';

/** `silent` when the user hasn't asked for it. */
export type Retry = (how?: { silent?: boolean }) => void;

type Props = { title?: string; btnText?: string; retry: Retry; style?: StyleProp<ViewStyle> };

/** Stands in the place of content that could not be loaded. It tries again by itself once there is a network. */
export function LoadFailed({ title, btnText, retry, style }: Props) {
  const t = useText();
  useOnReconnect(() => retry({ silent: true }));
  return (
    <CommonEmptyView type="net" title={title ?? t('loadFailed')} btnText={btnText ?? t('重试')} style={style} onPress={() => retry()} />
  );
}
