import { hasIcon, type GlyphName } from '#/common/display/AppIcon';
import { kindOf, type DeviceUnitProps } from '#/device/kinds';
import type { DeviceRecord } from '#/service/records';
import type { Scheme } from '#/theme/theme';

type Sign = { picture: DeviceUnitProps['defaultImage'] } | { glyph: GlyphName | undefined };

/** The picture or glyph that stands for a device. */
export function signOf({ pageType, iconIndex }: DeviceRecord, on: boolean, scheme: Scheme): Sign {
  const { look } = kindOf(pageType);
  const offPicture = (scheme === 'light' && look.deviceFalseLightImg) || look.deviceFalseImg;
  if (look.isImg) return { picture: look.defaultImage ?? (on ? look.deviceTrueImg : offPicture) };
  const icon = String(iconIndex);
  // A lock whose icon is the usual one still shows whether it is open.
  if (hasIcon(icon) && icon !== look.falseName) return { glyph: icon };
  return { glyph: look.iconName ?? (on ? look.trueName : look.falseName) };
}
