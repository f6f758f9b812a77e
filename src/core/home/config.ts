// Configuration writes, which the device confirms later. They resolve to true or false and never reject.
import { pollUntil } from '../loading/pollUntil';
import { ServiceApi } from '../request/ServiceApi';

type Properties = Record<string, string | number>;

const [DONE, FAILED] = [1, 2];

export async function awaitGetCmdLog(id: string, every: number, limit: number) {
  const state = await pollUntil({
    ask: () => ServiceApi.getAsyncCmdLogResult({ id }),
    until: (answer) => (answer === DONE || answer === FAILED ? answer : undefined),
    every,
    tries: Math.ceil(limit / every),
  });
  return state === DONE;
}

export async function awaitGetPropertyResult(deviceId: string, every: number, limit: number) {
  const paired = await pollUntil({
    ask: () => ServiceApi.getDevicePropertiesWithConfig({ deviceId }),
    until(answer) {
      const value = answer?.props?.find(({ key }) => key === 'pair_params')?.value;
      return value && (JSON.parse(String(value)) as { uuid?: string } | null)?.uuid ? true : undefined;
    },
    every,
    tries: Math.ceil(limit / every),
  });
  return paired ?? false;
}

export const changeDeviceConfig = (deviceId: string, body: Properties) =>
  ServiceApi.configProperty({ deviceId, body })
    .then(({ id }) => awaitGetCmdLog(id, 1000, 10_000))
    .catch(() => false);

/** For a device that confirms no command, but shows its pairing in its properties. */
export const changeDeviceConfigWithoutFeedback = (deviceId: string, body: Properties) =>
  ServiceApi.configProperty({ deviceId, body })
    .then(() => awaitGetPropertyResult(deviceId, 3000, 10_000))
    .catch(() => false);
