// Configuration writes, which the device confirms later. They resolve to true or false and never reject.
import { pollUntil } from '../loading/pollUntil';
import { ServiceApi } from '../request/ServiceApi';

type Properties = Record<string, string | number | boolean>;

const DONE = 1;
const FAILED = 2;

export async function awaitGetCmdLog(id: string, every: number, timeout: number) {
  const state = await pollUntil({
    request: () => ServiceApi.getAsyncCmdLogResult({ id }),
    until: (answer) => (answer === DONE || answer === FAILED ? answer : undefined),
    every,
    tries: Math.ceil(timeout / every),
  });
  return state === DONE;
}

function pairingIdIn(params: unknown) {
  try {
    return (JSON.parse(String(params)) as { uuid?: string } | null)?.uuid;
  } catch {
    return undefined;
  }
}

/** Whether the device shows this pairing. An older one, which it still shows at first, doesn't count. */
export async function awaitGetPropertyResult(deviceId: string, pairingId: string, every: number, timeout: number) {
  const paired = await pollUntil({
    request: () => ServiceApi.getDevicePropertiesWithConfig({ deviceId }),
    until(answer) {
      const value = answer?.props?.find(({ key }) => key === 'pair_params')?.value;
      return pairingIdIn(value) === pairingId || undefined;
    },
    every,
    tries: Math.ceil(timeout / every),
  });
  return paired ?? false;
}

export const changeDeviceConfig = (deviceId: string, body: Properties) =>
  ServiceApi.configProperty({ deviceId, body })
    .then(({ id }) => !!id && awaitGetCmdLog(id, 1000, 10_000))
    .catch(() => false);

/** Pairs a device that confirms no command, but shows its pairing in its properties. */
export async function changeDeviceConfigWithoutFeedback(deviceId: string, body: { pair_params: string }) {
  const pairingId = pairingIdIn(body.pair_params);
  if (!pairingId) return false;
  return ServiceApi.configProperty({ deviceId, body })
    .then(() => awaitGetPropertyResult(deviceId, pairingId, 3000, 10_000))
    .catch(() => false);
}
