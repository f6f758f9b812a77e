import { Button } from '#/common/button/Button';
import { askText } from '#/common/overlay/askText';
import { alertCameraRefused, PermissionAudio, PermissionCamera } from '#/common/overlay/permission';
import { textNow } from '#/locales/text';
import { useTheme } from '#/theme/theme';

/** Whether the user lets the app scan. */
export async function mayScan() {
  const hasCamera = await PermissionCamera(alertCameraRefused);
  await PermissionAudio();
  return hasCamera;
}

/** Asks for a code, which can be scanned instead. Undefined when the user did that or went back. */
export async function askCode(title: string, scan: () => unknown) {
  const code = await askText({
    title,
    required: true,
    verbatim: true,
    customComponent: (cancel) => <ScanInstead cancel={cancel} scan={scan} />,
  });
  return code?.trim();
}

function ScanInstead({ cancel, scan }: { cancel: () => void; scan: () => unknown }) {
  const { size } = useTheme();
  function press() {
    cancel();
    void scan();
  }
  return <Button small kind="quiet" label={textNow('scan')} style={{ marginBottom: size(40), borderRadius: size(40) }} onPress={press} />;
}
