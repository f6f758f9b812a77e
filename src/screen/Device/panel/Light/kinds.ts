import type { ComponentType } from 'react';
import type { PanelName } from '#/device/kinds';
import { hsv, rgb } from '#/device/lamp/colors';
import { dimmable, tunable } from '#/device/lamp/dimmers';
import type { LampRules } from '#/device/lamp/lamp';
import { ambient, onOff } from '#/device/lamp/plain';
import { AmbientColors } from './AmbientColors';
import { ColorCycle, Effects, PicturedEffects, WorkModes } from './effects';
import { PagePresets } from './PagePresets';
import { DeepToggle, PageSwitch, RangeToggle, WhiteToggle } from './toggles';
import type { LampProps } from './useLamp';

type Piece = ComponentType<LampProps>;

/** What a kind of light means, and which pieces stand where. A piece draws nothing for a lamp that lacks its function. */
export type LightKind = {
  rules: LampRules;
  /** Says "On" or "Off" above its block. */
  captioned?: boolean;
  corner?: Piece[];
  below?: Piece[];
  besidePill?: Piece;
};

const colorLight: LightKind = { rules: rgb, corner: [WhiteToggle, PageSwitch], below: [PagePresets] };

export const lightKinds = {
  DefaultLight: { rules: onOff, captioned: true, below: [PicturedEffects] },
  AmbientLight: { rules: ambient, below: [AmbientColors, Effects] },
  AdjustLight: { rules: dimmable, corner: [DeepToggle, RangeToggle] },
  TempLightNew: { rules: tunable, corner: [DeepToggle, RangeToggle], below: [PagePresets, WorkModes] },
  ColorLightNew: colorLight,
  ColorLightBW: colorLight,
  HSVLightNew: { rules: hsv, corner: [PageSwitch], below: [PagePresets], besidePill: ColorCycle },
} satisfies Partial<Record<PanelName, LightKind>>;
