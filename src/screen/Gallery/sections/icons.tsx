import { DeviceIcon, SceneIcon } from '#/common/icons';
import deviceColors from '#/img/deviceColors.json';
import { isDeviceUnitImageList } from '#/img/devices';
import { sceneIconsColor } from '#/img/scenes';
import { Swatches } from '../Swatches';

const devices = [...new Set([...Object.keys(deviceColors), ...isDeviceUnitImageList])];
const odd = ['list_block_hvacgw', 'list_block_refrigerator', 'no such name', ''];

export default function Icons() {
  return (
    <>
      <Swatches title="SceneIcon" names={Object.keys(sceneIconsColor)} draw={(name) => <SceneIcon name={name} />} />
      <Swatches
        title="DeviceIcon without colour, without glyph, unknown, without name"
        names={odd}
        draw={(name) => <DeviceIcon name={name} />}
      />
      <Swatches
        title="DeviceIcon greyed"
        names={['list_block_light', 'list_block_win']}
        draw={(name) => <DeviceIcon name={name} greyed />}
      />
      <Swatches title="DeviceIcon" names={devices} draw={(name) => <DeviceIcon name={name} />} />
    </>
  );
}
