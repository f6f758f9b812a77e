import { useEffect, useEffectEvent, useState } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { addListener } from '#/core/events/bus';
import type { BusEvents } from '#/core/events/events';
import { useLoad, useOnEvents } from '#/core/loading/useLoad';
import { ServiceApi } from '#/core/request/ServiceApi';
import { usePageDevice } from '../../../page/context';
import type { Ai } from './useAiMode';

export type NextControls = ReturnType<typeof useNextControls>;

/**
 * The service's messages about what it plans next. They are loaded at once in the automatic mode, and otherwise when the service
 * says that there are new ones. Any other notice about the device means that its AI mode has changed.
 */
export function useNextControls({ firstMode, reload: reloadMode }: Ai) {
  const deviceId = usePageDevice().uuid;
  const oneAtATime = useOneAtATime();
  const [announced, setAnnounced] = useState(false);
  // By id, so that a list that was already on its way doesn't bring them back.
  const [deleted, setDeleted] = useState<readonly string[]>([]);
  const wanted = announced || firstMode === 'auto';
  const { data, reload, reloadSilently } = useLoad(
    async (options) => (wanted ? ServiceApi.getNextControlList({ deviceId }, options) : undefined),
    [deviceId, wanted],
    { retries: true },
  );

  const onNotice = useEffectEvent((notice: BusEvents['device_recomm_notify']) => {
    if (notice.deviceId !== deviceId) return;
    if (notice.type !== 1) return reloadMode();
    setAnnounced(true);
    reload();
  });
  useEffect(() => addListener('device_recomm_notify', (notice) => onNotice(notice)).remove, []);
  useOnEvents(['pushes_missed'], reloadSilently);

  async function remove(ids: string[]) {
    await ServiceApi.delNextControlById({ ids });
    setDeleted((before) => [...before, ...ids]);
  }

  return {
    messages: data?.list.filter(({ id }) => !deleted.includes(id)) ?? [],
    // The request shows its own failure.
    remove: (ids: string[]) => oneAtATime(() => remove(ids).catch(() => {})),
  };
}
