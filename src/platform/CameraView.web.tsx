import { CameraView as BrowserCamera, type CameraViewProps } from 'expo-camera';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { followPhone, phone } from './simulated/phone.web';

const READ_EVERY_MS = 300;
const bounds = { origin: { x: 0, y: 0 }, size: { width: 0, height: 0 } };

const follow = (callback: () => void) => followPhone(['camera', 'code'], callback);

/** The browser's own camera serves only while the operator has neither decided on the permission nor shown a code. */
const isSimulated = () => !!phone && (phone.state.camera !== 'ask' || phone.state.code !== '');

/** Like a real one, it reports the code in front of it again and again. */
function SimulatedCamera({ style, onBarcodeScanned }: CameraViewProps) {
  const read = useEffectEvent(() => {
    if (phone?.state.code && phone.state.foreground && phone.state.camera !== 'refused')
      onBarcodeScanned?.({ type: 'qr', data: phone.state.code, cornerPoints: [], bounds });
  });
  useEffect(() => {
    const timer = setInterval(read, READ_EVERY_MS);
    return () => clearInterval(timer);
  }, []);
  return <View style={style} />;
}

export const CameraView = (props: CameraViewProps) =>
  useSyncExternalStore(follow, isSimulated) ? <SimulatedCamera {...props} /> : <BrowserCamera {...props} />;
