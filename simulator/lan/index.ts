// Devices that answer HTTP on the home network, at the address in their property `ip`: directly, and through the service's relay. The log has
// each request as `lan`, with its `via`.
import { directly, type Direct } from '../device/control';
import { simulatedKind } from '../device/family';
import type { Simulation } from '../simulation';
import type { Device, Home } from '../world';
import { responseOf, withStatus, type LanResponse } from './response';

/** Header names are in lower case. */
export type LanRequest = { method: string; query: Record<string, unknown>; headers: Record<string, unknown>; body: string };

/** An object is sent as JSON, a text as it is. See `withStatus` for an error. */
type Handler = (device: Device, request: LanRequest, around: { simulation: Simulation; home: Home; direct: Direct }) => object | string;

export type LanDevice = { port: number; paths: Record<string, Handler> };

/** How long the operator's `commands` let a device take for an answer. A silent one never gives it. */
const delays = { fine: 0, refuses: 0, slow: 4000, silent: Infinity };

/** Undefined where nobody listens. `delayMs` is infinite for a device that takes the request and never answers. */
export function askLan(
  simulation: Simulation,
  home: Home,
  address: string,
  request: LanRequest,
  via: 'direct' | 'relay',
): (LanResponse & { delayMs: number }) | undefined {
  if (!URL.canParse(address)) return undefined;
  const { hostname, port, pathname } = new URL(address);
  const device = home.devices.find(({ online, properties }) => online && properties.ip === hostname);
  const server = device && simulatedKind(device.pageType).lan;
  if (!device || server?.port !== Number(port || 80)) return undefined;

  simulation.operator.log.add('lan', { via, method: request.method, path: pathname, deviceId: device.deviceId });
  const { manner = 'fine' } = device.commands ?? {};
  const delayMs = delays[manner];
  if (manner === 'refuses') return { ...responseOf(withStatus(500)), delayMs };
  const headers = Object.fromEntries(Object.entries(request.headers).map(([name, value]) => [name.toLowerCase(), value]));
  const answer = server.paths[pathname]?.(
    device,
    { ...request, headers },
    { simulation, home, direct: directly(simulation, home, device) },
  );
  return { ...responseOf(answer ?? withStatus(404)), delayMs };
}
