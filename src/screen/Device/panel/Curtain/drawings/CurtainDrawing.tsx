import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { useDeviceFunValMap } from '#/core/home/values';
import { drawingOf, fabricOf, motionOf, slatAngle } from '#/device/curtainDrawing';
import { useTheme } from '#/theme/theme';
import { useMayMove, usePageDevice } from '../../../page/context';
import { CurtainMotionPicture } from './CurtainMotionPicture';
import { PanelCurtainDrawing } from './sideways';
import { RollerShadeDrawing, SlatBlindDrawing } from './upright';

const panelSides = { twoPanels: ['left', 'right'], leftPanel: ['left'], rightPanel: ['right'] } as const;

const stills = {
  curtain: { name: 'panel/curtain/defaulthorcurtain', width: 460, height: 340 },
  blind: { name: 'panel/curtain/ver1', width: 380, height: 380 },
  shade: { name: 'panel/curtain/ver2', width: 380, height: 380 },
  screen: { name: 'panel/curtain/elecscreen', width: 500, height: 412 },
} as const;

/** The drawing of the page's curtain, blind or projection screen. */
export function CurtainDrawing() {
  const { size } = useTheme();
  const device = usePageDevice();
  const values = useDeviceFunValMap(device.uuid);
  const mayMove = useMayMove();
  const fabric = fabricOf(device);
  const still = stills[fabric];

  function drawing() {
    const kind = drawingOf(device);
    const motion = mayMove && motionOf(device, values);
    const angle = slatAngle(device, values);
    if (motion) return <CurtainMotionPicture fabric={fabric} isOpen={motion === 'opening'} />;
    if (kind === 'still') return <CommonImage name={still.name} style={{ width: size(still.width), height: size(still.height) }} />;
    if (kind === 'slatBlind') return <SlatBlindDrawing angle={angle} />;
    return kind === 'rollerShade' ? <RollerShadeDrawing /> : <PanelCurtainDrawing sides={panelSides[kind]} angle={angle} />;
  }

  // The height stays when the loop takes the picture's place, so the buttons don't move under a finger.
  return <View style={{ marginTop: size(169), height: size(still.height) }}>{drawing()}</View>;
}
