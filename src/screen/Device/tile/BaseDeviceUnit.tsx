import { useRef, type ReactNode } from 'react';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { kindOf } from '#/device/kinds';
import { hsvOf } from '#/device/light';
import { tileState, toggle } from '#/device/tileState';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import { Badge, Battery, GatewayName, GatewayRole, SettingsButton } from './corner';
import { TileGlyph, TilePicture, TileWords } from './Face';
import { signOf } from './sign';
import { Tile } from './Tile';
import { PowerButton } from './TileButtons';

type Props = {
  device: DeviceRecord;
  /** Whether it is on, where the caller knows better than `tileState`. */
  value?: boolean;
  info?: string;
  /** Always square, and leaves out what only some kinds tell. */
  plain?: boolean;
  /** Adds the way to its settings, for a kind that opens no page of ours. */
  showDetailDot?: boolean;
  /** In place of the switch. */
  buttons?: ReactNode;
};

/** The square tile. For a kind that has a wide slot and no body of its own, it fills that slot. */
export function BaseDeviceUnit({ device, value, info, plain, showDetailDot, buttons }: Props) {
  const t = useText();
  const { scheme } = useTheme();
  const values = useDeviceFunValMap(device.uuid);
  const seenColor = useRef(values.rgb);
  const { look, size } = kindOf(device.pageType);
  const shape = size === 'wide' && !plain ? size : 'square';
  const state = tileState(device, values, t, { given: value, plain });
  const { on, alarming, color, iconOpacity, badge, battery } = state;

  function flip() {
    // From the store: a second tap may come before the first is drawn.
    const now = getDeviceFunValMap(device.uuid);
    if (hsvOf(now.rgb).v > 0) seenColor.current = now.rgb;
    applyWrites(device.uuid, toggle(device, now, { seenColor: seenColor.current, plain }));
  }

  const sign = signOf(device, on, scheme);
  const power = state.switchable ? <PowerButton shape={shape} label={device.name} on={on} onPress={flip} /> : null;
  const isGateway = device.wirelessCategoryId === 'gateway';
  const isLinked = isGateway ? device.gwConnectStatus : undefined;
  const linkText = isLinked == null ? undefined : t(isLinked ? 'bind_connected' : 'bind_unconnected');
  // A tile with a reading has no glow, although any reading but 0 counts as on.
  const light = look.isNum && look.switchName !== 'switch' ? undefined : look.trueColor;
  return (
    <Tile
      device={device}
      shape={shape}
      halo={light ? { color: light, strength: on ? iconOpacity : 0 } : undefined}
      alarming={alarming}
      buttons={buttons ?? (showDetailDot ? <SettingsButton deviceId={device.uuid} /> : power)}
    >
      {'picture' in sign ? (
        <TilePicture device={device} shape={shape} name={sign.picture} />
      ) : (
        <TileGlyph device={device} shape={shape} alarming={alarming} name={sign.glyph} color={color} opacity={iconOpacity} />
      )}
      <TileWords
        device={device}
        shape={shape}
        alarming={alarming}
        awake={state.awake}
        info={state.reading ?? info ?? linkText ?? state.info}
        title={linkText ? <GatewayName device={device} /> : undefined}
      />
      {badge && device.online !== false ? <Badge level={badge} /> : null}
      {battery === undefined ? null : <Battery level={battery} />}
      {isGateway ? <GatewayRole role={device.gatewayRole} /> : null}
    </Tile>
  );
}
