import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { NameLines } from '#/common/list/NameLines';
import { useTheme } from '#/theme/theme';
import { colors } from './colors';

type Shown = { name?: string; desc?: string; iconIndex?: string | number };

/** A device's grey glyph, its name and below that its room. Fills the row that it stands in. */
export function DeviceWords({ device: { name, desc, iconIndex } }: { device: Shown }) {
  const { theme, size } = useTheme(colors);
  const icon = iconIndex?.toString();
  return (
    <>
      <AppIcon name={hasIcon(icon) ? icon : 'scene_control_device'} size={size(48)} color={theme.kindOther} />
      <NameLines name={name} desc={desc} />
    </>
  );
}
