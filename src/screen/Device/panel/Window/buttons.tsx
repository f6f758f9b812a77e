import type { ReactNode } from 'react';
import { isHorizontal } from '#/device/curtainDrawing';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useLook } from '#/theme/theme';
import type { DiscLook, MoveGlyphs } from '../kit/MoveButtons';
import { Gap, PanelColumn } from '../kit/PanelColumn';
import { colors } from './colors';

export const glyphsOf = (device: DeviceRecord): MoveGlyphs => [
  ['open', isHorizontal(device) ? 'window_open' : 'window_up'],
  ['pause', 'window_pause'],
  ['close', isHorizontal(device) ? 'window_close' : 'window_down'],
];

export function useDisc(diameter: number, glyphSize = 80): DiscLook {
  const { theme } = useLook(colors);
  return { diameter, glyphSize, ink: theme.textDefault, fill: theme.circleBgColor, shadow: theme.circleShadow };
}

/** A page that has nothing but its large buttons. */
export const Centred = ({ children }: { children: ReactNode }) => (
  <PanelColumn>
    <Gap weight={1} />
    {children}
    <Gap weight={1.5} />
  </PanelColumn>
);

export const useColumn = makeStyles((_, size) => ({ buttons: { flexDirection: 'column', gap: size(160) } }));
