import { WebSocket } from 'ws';
import type { PhoneSystem } from '../../../tools/phones';
import { copyInto, stubModule, type Engine } from './engine';
import type { Hardware } from './hardware';

const networkOf = (ip = '') => ip.split('.', 3).join('.');

/**
 * The native halves of Expo's `fetch` and React Native's `WebSocket`. The phone's `localhost:8080` leads to the simulated home, as do the
 * addresses of its devices while the phone is in the same Wi-Fi. Elsewhere they never answer.
 */
export function createNetwork(
  os: PhoneSystem,
  js: Engine,
  hardware: Hardware,
  homeUrl: string,
  emit: (name: string, event: object) => void,
) {
  const redirect = (url: string) => url.replace('localhost:8080', new URL(homeUrl).host);

  async function send(url: string, init: RequestInit) {
    const [, ip] = /^http:..((?:10|192\.168)\.[\d.]+)/.exec(url) ?? [];
    if (!ip) return fetch(redirect(url), init);
    if (networkOf(ip) === networkOf(hardware.network.details.ipAddress))
      return fetch(url.replace('http:/', `${homeUrl}/outside/lan`), init);
    return new Promise<Response>((_, fail) => init.signal?.addEventListener('abort', () => fail(new Error('Canceled'))));
  }

  const sockets = new Map<number, WebSocket>();
  const responses = new WeakMap<object, { status: number; headers: Headers; body: Promise<Buffer> }>();
  let pendingRequests = 0;
  let lastResponseAt = 0;

  // Getters rather than fields, because Expo's subclass reads them through `super`.
  class NativeResponse {
    addListener() {}
    get status() {
      return responses.get(this)?.status;
    }
    get _rawHeaders() {
      return copyInto(js, [...responses.get(this)!.headers]);
    }
    async text() {
      return String(await responses.get(this)!.body);
    }
    async arrayBuffer() {
      const body = await responses.get(this)!.body;
      const bytes = new (js.Uint8Array as Uint8ArrayConstructor)(body.length);
      bytes.set(body);
      return bytes.buffer;
    }
  }

  /** Android passes a body that broke off as a complete one. */
  async function read({ body }: Response) {
    const chunks: Uint8Array[] = [];
    try {
      for await (const chunk of body ?? []) chunks.push(chunk);
    } catch (error) {
      if (os === 'ios') throw error;
    }
    return Buffer.concat(chunks);
  }

  class NativeRequest {
    private canceling = new AbortController();
    constructor(private response: NativeResponse) {}
    cancel() {
      this.canceling.abort();
    }
    async start(url: string, { method, headers }: RequestInit, body: BodyInit | null) {
      pendingRequests++;
      try {
        const response = await send(url, { method, headers, body, signal: this.canceling.signal });
        const received = read(response);
        responses.set(this.response, { status: response.status, headers: response.headers, body: received });
        await received.catch(() => {});
      } finally {
        pendingRequests--;
        lastResponseAt = performance.now();
      }
    }
  }

  function connect(url: string, protocols: string[] | null, _options: object, id: number) {
    const socket = new WebSocket(redirect(url), protocols ?? []);
    sockets.set(id, socket);
    socket.onopen = () => emit('websocketOpen', { id, protocol: socket.protocol });
    socket.onmessage = ({ data }) => emit('websocketMessage', { id, type: 'text', data });
    socket.onclose = ({ code, reason }) => emit('websocketClosed', { id, code, reason });
    socket.onerror = ({ message }) => emit('websocketFailed', { id, message });
  }

  return {
    fetchModule: { NativeRequest, NativeResponse },
    socketModule: stubModule({
      connect,
      send: (text: string, id: number) => sockets.get(id)?.send(text),
      close(code: number, reason: string, id: number) {
        const socket = sockets.get(id);
        // Android knows a socket only once it is open.
        if (os === 'ios' || socket?.readyState === WebSocket.OPEN) socket?.close(code, reason);
      },
    }),
    /** When a request was last under way. */
    busyAt: () => (pendingRequests > 0 ? performance.now() : lastResponseAt),
    stop: () => sockets.forEach((socket) => socket.terminate()),
  };
}
