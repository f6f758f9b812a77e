import { View } from 'react-native';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { halo } from '#/common/display/halo';
import { useDeviceFunValMap } from '#/core/home/values';
import { kindOf } from '#/device/kinds';
import { tileState } from '#/device/tileState';
import { DeviceUnitImg } from '#/img/devices';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { signOf } from '../../tile/sign';
import { colors } from './colors';

type Props = { lit: boolean; /** In design units. */ width?: number };

/** The page's device as its tile shows it, large, with a halo while it is `lit`. */
export function DeviceSign({ lit, width = 240 }: Props) {
  const t = useText();
  const { theme, scheme, size } = useTheme(colors);
  const device = usePageDevice();
  const { on, color } = tileState(device, useDeviceFunValMap(device.uuid), t);
  const sign = signOf(device, on, scheme);
  const light = color ?? kindOf(device.pageType).look.trueColor ?? theme.logo;
  const side = size(width);
  const frame = { width: side, height: side } as const;
  const glow = { position: 'absolute', top: -side * 0.75, left: -side * 0.75, width: side * 2.5, height: side * 2.5 } as const;
  return (
    <View style={[frame, { alignItems: 'center', justifyContent: 'center' }]}>
      {lit ? <View style={[glow, halo(light), { opacity: scheme === 'dark' ? 0.2 : 0.15, pointerEvents: 'none' }]} /> : null}
      {'picture' in sign ? (
        <CommonImage name={sign.picture && DeviceUnitImg[sign.picture]} style={[frame, !lit && { opacity: 0.5 }]} />
      ) : (
        <AppIcon name={sign.glyph} size={side * 0.83} color={lit ? light : theme.iconFalseColor} />
      )}
    </View>
  );
}
