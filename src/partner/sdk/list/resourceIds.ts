import { useDeviceFunValMapStore } from '../device/stores';

const KEPT = 20;

/** Follows the ids that the device reports in `syncResource`. An id can be reported before the service has named it. */
export function watchResourceIds() {
  const reportedId = () => String(useDeviceFunValMapStore.getState().syncResource ?? '');
  let last = reportedId();
  let early: string[] = [];
  const waiting = new Map<string, () => void>();

  const stop = useDeviceFunValMapStore.subscribe(() => {
    if (reportedId() === last) return;
    last = reportedId();
    waiting.get(last)?.();
    if (!waiting.delete(last)) early = [...early, last].slice(-KEPT);
  });

  /** Resolves once the device has reported the id. An empty id never arrives. */
  const arrivalOf = (id: string) =>
    new Promise<void>((arrive) => {
      if (id && early.includes(id)) arrive();
      else if (id) waiting.set(id, arrive);
    });

  return { arrivalOf, stop };
}
