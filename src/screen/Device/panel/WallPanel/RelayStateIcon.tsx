import { AppIcon, hasIcon } from '#/common/display/AppIcon';
import { useDevice } from '#/core/home/useDevice';
import { useDeviceFunValMap } from '#/core/home/values';
import { kindOf } from '#/device/kinds';
import { isRelayOn } from '#/device/wallPanel/relays';
import { useTheme } from '#/theme/theme';

/** A device's glyph, in its colour while it is on. `side` is in design units. */
export function RelayStateIcon({ deviceId, side = 48 }: { deviceId: string; side?: number }) {
  const { theme, size } = useTheme();
  const device = useDevice(deviceId);
  const on = isRelayOn(device, useDeviceFunValMap(deviceId));
  const glyph = String(device.iconIndex);
  const color = (on && kindOf(device.pageType).look.trueColor) || theme.iconFalseColor;
  return <AppIcon name={hasIcon(glyph) ? glyph : 'list_block_equipment'} size={size(side)} color={color} />;
}
