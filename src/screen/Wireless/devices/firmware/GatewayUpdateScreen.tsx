import { useEffect, useEffectEvent, useState } from 'react';
import { useSecondsLeft } from '#/common/display/useSecondsLeft';
import { invalidate } from '#/core/events/changes';
import { pollUntil } from '#/core/loading/pollUntil';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { UpgradeProgress, type UpgradeResult } from './UpgradeProgress';

const LIMIT_S = 120;
const CHECK_MS = 5000;

/** Whether the gateway runs the wanted version in time. It restarts meanwhile, so that a check that fails only means "not yet". */
async function upgrade(hostId: string, updateVer: string, signal: AbortSignal) {
  const hasBegun = await ServiceApi.upgradeHost({ hostId, updateVer }).then(
    () => true,
    () => false,
  );
  return (
    hasBegun &&
    pollUntil({
      request: () => ServiceApi.getHostCurVer({ hostId }),
      every: CHECK_MS,
      tries: (LIMIT_S * 1000) / CHECK_MS,
      until: (version) => version.verName === updateVer || undefined,
      onFailure: 'count',
      signal,
    })
  );
}

/** Has a gateway install new firmware, and waits for it. */
export default function GatewayUpdateScreen({ params }: { params: ParamsOf<'HostUpdateScreen'> }) {
  const t = useText();
  const [work] = useState({ from: LIMIT_S });
  const left = Math.max(1, useSecondsLeft(work) ?? 0);
  const [result, setResult] = useState<UpgradeResult>();

  const run = useEffectEvent(async (signal: AbortSignal) => {
    const isDone = await upgrade(params.deviceId, params.upgradeVer ?? '', signal);
    if (signal.aborted) return undefined;
    if (isDone) invalidate('settings');
    return isDone ? 'success' : 'failed';
  });
  useEffect(() => {
    const closing = new AbortController();
    void run(closing.signal).then(setResult);
    return () => closing.abort();
  }, []);

  return (
    <UpgradeProgress
      title={t('firmwareUpdate')}
      number={left}
      unit="s"
      percent={LIMIT_S - left}
      hint={t('请确保主机网络正常')}
      result={result}
    />
  );
}
