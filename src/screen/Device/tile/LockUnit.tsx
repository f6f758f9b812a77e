import { useEffect, useRef } from 'react';
import { toast } from '#/common/overlay/toast';
import { kindOf } from '#/device/kinds';
import { textNow, useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import { TileGlyph, TileWords } from './Face';
import { Tile } from './Tile';
import { PowerButton } from './TileButtons';
import { useLock, type AskPassword } from './useLock';

/** The box ends with its tile, as when the home changes. */
function usePasswordBox(): AskPassword {
  const box = useRef<{ close: () => void }>(undefined);
  useEffect(() => () => box.current?.close(), []);
  return (attempt) =>
    loadPasswordBox().then(
      ({ showPasswordBox }) => void (box.current = showPasswordBox(attempt)),
      () => toast(textNow('request_wrong')),
    );
}

const loadPasswordBox = () => import('./passwordBox');

export function LockUnit({ device }: { device: DeviceRecord }) {
  const { scheme } = useTheme();
  const t = useText();
  const { open, operable, busy, act } = useLock(device, usePasswordBox());
  const { trueName, falseName, trueColor, hideSwitch } = kindOf(device.pageType).look;
  return (
    <Tile
      device={device}
      shape="square"
      halo={trueColor ? { color: trueColor, strength: Number(open) } : undefined}
      buttons={operable && !hideSwitch ? <PowerButton shape="square" label={device.name} on={open} disabled={busy} onPress={act} /> : null}
    >
      <TileGlyph device={device} shape="square" name={open ? trueName : falseName} color={open ? trueColor : undefined} />
      <TileWords device={device} shape="square" info={open ? t('unlocked') : undefined} awake={open || scheme === 'light'} />
    </Tile>
  );
}
