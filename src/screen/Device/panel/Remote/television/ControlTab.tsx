import { applyWrites } from '#/core/home/control';
import { directionKeys } from '#/device/remoteKey';
import { usePageDevice } from '../../../page/context';
import { DirectionArea } from '../../kit/keys/DirectionArea';
import { ShortcutPage } from '../../kit/shortcuts/ShortcutPage';

/** Shortcuts and the direction keys. */
export function ControlTab({ startApp }: { startApp?: () => void }) {
  const { uuid, pageType } = usePageDevice();
  return (
    <ShortcutPage rules="tv" open={startApp && { app: startApp }}>
      <DirectionArea keys={directionKeys(pageType)} press={({ writes = [] }) => applyWrites(uuid, writes)} />
    </ShortcutPage>
  );
}
