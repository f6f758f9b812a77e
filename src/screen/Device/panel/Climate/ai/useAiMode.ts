import { useState } from 'react';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { useLoad } from '#/core/loading/useLoad';
import type { AiMode } from '#/service/aiMode';
import { usePageDevice } from '../../../page/context';
import { aiModeApi, type ClimateKind } from '../shared/aiModeApi';

export type Ai = ReturnType<typeof useAiMode>;

/** The AI mode of the page's device. A new mode shows only when the service has accepted it. `overlay`: the first read shows one. */
export function useAiMode(kind: ClimateKind, { overlay = false } = {}) {
  const deviceId = usePageDevice().uuid;
  const api = aiModeApi(kind);
  const oneAtATime = useOneAtATime();
  /** The mode that the first read reported, or manual when it failed. */
  const [firstMode, setFirstMode] = useState<AiMode>();
  const { data, loading, reload, update } = useLoad(
    ({ silent }) => api.detail({ deviceId }, { silent, loading: overlay && !firstMode }),
    [deviceId],
    // A new mode brings its own curve.
    { shows: 'climateRules' },
  );
  const mode = data?.mode || 'manual';
  if (!firstMode && !loading) setFirstMode(mode);

  async function choose(next: AiMode) {
    await api.setMode({ deviceId, mode: next });
    update((detail) => ({ ...detail, mode: next }));
  }

  return {
    firstMode,
    detail: data,
    mode,
    showMode: !!data?.showMode,
    reload,
    // The request shows its own failure.
    choose: (next: AiMode) => oneAtATime(() => choose(next).catch(() => {})),
  };
}
