import { DeviceIcon, SceneIcon } from '#/common/display/icons';
import { UnitStateIcon, UnitStateImage } from '#/common/display/UnitState';
import deviceColors from '#/img/deviceColors.json';
import { isDeviceUnitImageList } from '#/img/devices';
import { sceneIconsColor } from '#/img/scenes';
import { useTheme } from '#/theme/theme';
import { Swatches } from '../Swatches';

const devices = [...new Set([...Object.keys(deviceColors), ...isDeviceUnitImageList])];
const odd = ['list_block_hvacgw', 'list_block_refrigerator', 'no such name', ''];

const states = ['on', 'off'];

export default function Icons() {
  const { theme, size } = useTheme();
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
      <Swatches
        title="UnitStateIcon"
        names={states}
        draw={(state) => (
          <UnitStateIcon
            value={state === 'on'}
            name="list_block_light"
            trueColor={deviceColors.list_block_light}
            falseColor={theme.iconFalseColor}
            size={size(60)}
          />
        )}
      />
      <Swatches
        title="UnitStateImage"
        names={states}
        draw={(state) => (
          <UnitStateImage
            value={state === 'on'}
            trueImage="deviceunit/infra_on"
            falseImage="deviceunit/infra_off"
            style={{ width: size(60), height: size(60) }}
          />
        )}
      />
    </>
  );
}
