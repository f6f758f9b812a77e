import { requireNativeComponent, UIManager, type ViewProps } from 'react-native';
import { os } from './deviceInfo';

type Props = { sceneId: string; sceneName: string; dark: boolean; onPress: () => void };

const NAME = 'SiriIOSBtn';
const NativeButton =
  os === 'ios' && UIManager.hasViewManagerConfig(NAME)
    ? requireNativeComponent<Omit<Props, 'dark'> & Pick<ViewProps, 'style'> & { buttonStyle: number }>(NAME)
    : undefined;

/** iOS's own "Add to Siri" button, which fills its place. Nothing elsewhere. */
export const SiriButton = ({ dark, ...props }: Props) =>
  NativeButton ? <NativeButton {...props} buttonStyle={dark ? 2 : 0} style={{ flex: 1 }} /> : null;
