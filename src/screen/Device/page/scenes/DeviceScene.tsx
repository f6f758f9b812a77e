import type { ParamsOf } from '#/navigation/goTo';
import { DeviceInfoContext } from '../context';
import { SceneSection } from './SceneSection';

/** The scene tab as a screen of its own. It knows no room, so a new scene has none. */
export default function DeviceScene({ params }: { params: ParamsOf<'DeviceScene'> }) {
  return (
    <DeviceInfoContext value={{ uuid: params.deviceId }}>
      <SceneSection />
    </DeviceInfoContext>
  );
}
