import type { ReactNode } from 'react';
import { isHorizontal } from '#/device/curtainDrawing';
import type { PictureName } from '#/img/picture';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import type { DiscLook, MoveGlyphs } from '../kit/MoveButtons';
import { Fold, Gap, PanelColumn } from '../kit/PanelColumn';
import { StagePicture } from '../kit/StagePicture';
import { colors } from './colors';

export const glyphsOf = (device: DeviceRecord): MoveGlyphs => [
  ['open', isHorizontal(device) ? 'window_open' : 'window_up'],
  ['pause', 'window_pause'],
  ['close', isHorizontal(device) ? 'window_close' : 'window_down'],
];

export function useDisc(diameter: number): DiscLook {
  const { theme } = useTheme(colors);
  return { diameter, glyphSize: 80, ink: theme.textDefault, fill: theme.circleBgColor, shadow: theme.circleShadow };
}

/** A page of a picture and the large buttons below it. */
export const PictureAndButtons = ({ picture, children }: { picture: PictureName; children: ReactNode }) => (
  <PanelColumn>
    <Gap weight={2} />
    <StagePicture name={picture} width={480} />
    <Fold />
    <Gap weight={2} />
    {children}
    <Gap weight={3} />
  </PanelColumn>
);
