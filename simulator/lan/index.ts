// Devices that answer HTTP on the home network, at the address in their property `ip`.
import { simulatedKind } from '../device/family';
import type { Device, Home } from '../world';

export type LanDevice = { port: number; paths: Record<string, (device: Device, query: unknown) => object> };

/** Nothing where nobody listens. */
export function askLan(home: Home, address: string, query: unknown) {
  if (!URL.canParse(address)) return undefined;
  const { hostname, port, pathname } = new URL(address);
  const device = home.devices.find(({ online, properties }) => online && properties.ip === hostname);
  const server = device && simulatedKind(device.pageType).lan;
  return server?.port === Number(port) ? server.paths[pathname]?.(device!, query) : undefined;
}
