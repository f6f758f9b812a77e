import { useBusValue } from '#/core/events/useBusValue';
import { deviceListCache } from '#/core/home/devices';
import { sceneListCache } from '#/core/home/scenes';
import { RowKind, type PickRow } from './options';

const stores = new Map<number, { isRemoved: (id: string) => boolean }>([
  [RowKind.device, deviceListCache],
  [RowKind.scene, sceneListCache],
]);

/** The rows whose device or scene has been deleted since they were loaded, as by another phone. */
export function useDeleted(rows: readonly PickRow[], type: number = RowKind.device): ReadonlySet<string> {
  const store = stores.get(type);
  // One text, because a bus value must not be a new object each time.
  const ids = useBusValue(['devices_refresh', 'scene_refresh'], () =>
    rows.flatMap(({ uuid }) => (store?.isRemoved(uuid) ? uuid : [])).join(),
  );
  return new Set(ids ? ids.split(',') : []);
}
