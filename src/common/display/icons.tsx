import deviceColors from '#/img/deviceColors.json';
import { DeviceUnitImg, getDeviceImg, isDeviceUnitImageList } from '#/img/devices';
import { getSceneColor } from '#/img/scenes';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { AppIcon, hasIcon } from './AppIcon';
import { CommonImage } from './CommonImage';

type Props = { /** As it comes with the data. */ name: string | null | undefined; /** In points; else 60 units. */ size?: number };

const kindColors = new Map(Object.entries(deviceColors));

/** A device's glyph in the colour of its kind. Windows, doors and the kinds that have no glyph are drawings, which never turn grey. */
export function DeviceIcon({ name, size, greyed = false }: Props & { greyed?: boolean }) {
  const look = useTheme(colors);
  const side = size || look.size(60);
  if (!name) return <AppIcon name="list_block_equipment" size={side} color={deviceColors.list_block_equipment} />;

  const drawn = isDeviceUnitImageList.find((other) => other === name);
  if (!drawn && hasIcon(name))
    return <AppIcon name={name} size={side} color={greyed ? look.theme.offlineIcon : (kindColors.get(name) ?? look.theme.deviceIcon)} />;
  return <CommonImage name={drawn ? DeviceUnitImg[drawn] : getDeviceImg(name)} style={{ width: side, height: side }} />;
}

/** The glyph of a scene, or of a step of one, in its own colour. */
export function SceneIcon({
  name,
  size,
  fallbackColor,
}: Props & { /** For a glyph without a colour of its own. */ fallbackColor?: string }) {
  const look = useTheme();
  const glyph = hasIcon(name) ? name : 'currency';
  return <AppIcon name={glyph} size={size || look.size(60)} color={getSceneColor(glyph, fallbackColor ?? look.theme.iconDefaultColor)} />;
}
