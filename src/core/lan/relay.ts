// The service has the home's host send a request on the home network, and pushes the request's id when the response is ready.
import { addListener } from '../events/bus';
import { settleOnce } from '../loading/settleOnce';
import { asText, type Fields, type RequestOptions } from '../request/http';
import { ServiceApi } from '../request/ServiceApi';

export type LanRelayRequest = { url: string; method: string; headers: Record<string, string>; params: Fields; body: string };

type Outcome = { obj?: string; fault?: 'aborted' | 'timeout' | 'refused' };

/** Resolves with the body of the device's response. `timeout` is how long to wait for the push. Never rejects. */
export async function overRelay(request: LanRelayRequest, { timeout = 5000, signal, silent }: RequestOptions): Promise<Outcome> {
  const requestId = await settleOnce<string | false>({ timeout, signal }, (settle) => {
    // The push can arrive before the response that contains our request id.
    const ready = new Set<string>();
    let ownId: string | undefined;
    const check = () => ownId && ready.has(ownId) && settle(ownId);
    const { remove } = addListener('http_local_cb', ({ id }) => {
      ready.add(id);
      check();
    });
    ServiceApi.hostDown(request, { silent }).then(
      (id) => {
        ownId = id;
        check();
      },
      () => settle(false),
    );
    return remove;
  });
  if (requestId === false) return { fault: 'refused' };
  if (requestId === undefined) return { fault: signal?.aborted ? 'aborted' : 'timeout' };
  return ServiceApi.getHostResult({ requestId }, { silent }).then(
    (response) => ({ obj: asText(response) }),
    () => ({ fault: 'refused' }),
  );
}
