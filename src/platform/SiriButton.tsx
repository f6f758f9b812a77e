import { requireNativeComponent, UIManager, type ViewProps } from 'react-native';
import { os } from './deviceInfo';

type Props = { sceneId: string; sceneName: string; dark: boolean; onPress: () => void };

/** `buttonStyle` is Apple's `INUIAddVoiceShortcutButtonStyle`: white or black. */
type NativeProps = Omit<Props, 'dark'> & Pick<ViewProps, 'style'> & { buttonStyle: 0 | 2 };

const NAME = 'SiriIOSBtn';
const NativeButton = os === 'ios' && UIManager.hasViewManagerConfig(NAME) ? requireNativeComponent<NativeProps>(NAME) : undefined;

/** iOS's own "Add to Siri" button, which fills its place. Nothing elsewhere. */
export const SiriButton = ({ dark, ...props }: Props) =>
  NativeButton ? <NativeButton {...props} buttonStyle={dark ? 2 : 0} style={{ flex: 1 }} /> : null;
