import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDevice } from '#/core/home/useDevice';
import type { ParamsOf } from '#/navigation/goTo';
import { gradient } from '#/platform/gradient';
import { useTheme } from '#/theme/theme';
import { DeviceInfoContext } from '../page/context';
import { DeviceHeader } from '../page/DeviceHeader';
import { GifConfig } from '../page/GifConfig';

/** A device's header on a coloured page, and nothing else. Only a link opens it. */
export default function RoomTest({ params: { deviceId, title } }: { params: ParamsOf<'RoomTest'> }) {
  const { scheme } = useTheme();
  const { top } = useSafeAreaInsets();
  const device = useDevice(deviceId);
  const stops = GifConfig.kavra_washdai.color?.[scheme].join(', ');
  return (
    <View style={[{ flex: 1, paddingTop: top }, gradient(`linear-gradient(180deg, ${stops})`)]}>
      <DeviceInfoContext value={{ ...device, uuid: deviceId, hasBg: true }}>
        <DeviceHeader deviceId={deviceId} title={title} plain={false} />
      </DeviceInfoContext>
    </View>
  );
}
