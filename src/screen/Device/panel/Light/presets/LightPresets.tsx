import type { Channel } from '#/device/light';
import type { ColorPreset, LightPreset } from '#/device/lightPreset';
import { ColorPresets } from './ColorPresets';
import { TempQuickPresetList } from './TempQuickPresetList';

type Props = { kind: Channel; onTemp?: (preset: LightPreset) => void; onColor?: (preset: ColorPreset) => void };

/** The six presets of the page's light. They write nothing to it: what a tap sends is the panel's to say. */
export const LightPresets = ({ kind, onTemp, onColor }: Props) =>
  kind === 'color' ? <ColorPresets onPressItem={onColor} /> : <TempQuickPresetList onPressItem={onTemp} />;
