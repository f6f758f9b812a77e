import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { textNow, type TextKey } from '#/locales/text';
import { requestPermission, hasPermission, type Permission } from '#/platform/permission';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';
import { systemAlert } from './confirm';
import { show } from './show';

/** Says why the app asks, while the system's own question is open. Each caller closes the one that it opened. */
export const PermissionModal = {
  open: (title: string, content: string) => show(() => <Reason title={title} content={content} />, { modal: false, leave: 0 }),
};

/**
 * Asks for a permission unless it is granted, and returns whether it is. Never rejects. `onRefused` is called when the user refuses, but
 * not when the question fails.
 */
export async function askPermission(permission: Permission, title: TextKey, content: TextKey, onRefused?: () => void) {
  if (await hasPermission(permission).catch(() => false)) return true;
  const reason = PermissionModal.open(textNow(title), textNow(content));
  const granted = await requestPermission(permission).catch(() => undefined);
  reason.close();
  if (granted === false) onRefused?.();
  return granted ?? false;
}

export const PermissionCamera = (onRefused?: () => void) =>
  askPermission('camera', 'camera_permission_title', 'camera_permission_content', onRefused);
/** Tells the user where to allow the camera after a refusal. */
export const alertCameraRefused = () =>
  void systemAlert({
    title: textNow('camera_permisson'),
    content: textNow('allow_camera_access'),
    onlyOneButton: true,
    cancelText: textNow('ok'),
  });
export const PermissionAudio = () => askPermission('microphone', 'microphone_permission_title', 'microphone_permission_content');
export const PermissionState = () => askPermission('phoneState', 'phone_state_permission_title', 'phone_state_permission_content');

function Reason({ title, content }: { title: string; content: string }) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  return (
    <View role="alert" style={[styles.box, { top }]}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.content}>{content}</Text>
    </View>
  );
}

// In points and white in both themes, like the system's question below it.
const useStyles = makeStyles(colors, (theme, size) => ({
  box: {
    alignSelf: 'center',
    width: 347,
    maxWidth: '96%',
    marginTop: size(16),
    padding: 15,
    gap: 10,
    borderRadius: 10,
    backgroundColor: theme.permissionCard,
    boxShadow: theme.cardShadow,
  },
  title: { fontSize: 14, fontWeight: 'bold', color: theme.text3 },
  content: { fontSize: 12, lineHeight: 17, color: theme.text3 },
}));
