import { View } from 'react-native';
import { applyWrites } from '#/core/home/control';
import { directionKeys } from '#/device/remoteKey';
import { useLook } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { DirectionArea } from '../../kit/keys/DirectionArea';
import { SelfButtonStrip } from '../../kit/shortcuts/SelfButtonStrip';

/** Shortcuts over the direction keys. */
export function ControlTab({ startApp }: { startApp?: () => void }) {
  const { size } = useLook();
  const { uuid, pageType } = usePageDevice();
  return (
    <View style={{ flex: 1, paddingTop: size(20), overflow: 'hidden' }}>
      <SelfButtonStrip rules="tv" open={startApp && { app: startApp }} />
      <DirectionArea keys={directionKeys(pageType)} press={({ writes = [] }) => applyWrites(uuid, writes)} />
    </View>
  );
}
