import { emitMsg } from '../events/bus';
import { useBusValue } from '../events/useBusValue';
import { globalData, netInfo, sonosMap } from '../globals';
import { app } from '../app';
import { getDeviceCacheByDeviceId } from '../home/devices';
import { isHomeAddress, lanUrl } from './lanAddress';
import type { LanDevice } from './lanRequest';
import { ServiceApi } from '../request/ServiceApi';

const SONOS_PORT = 1400;

function playerIdIn(reply: string) {
  if (!reply.includes('urn:schemas-upnp-org:device:ZonePlayer:1') || !reply.includes('LOCATION')) return undefined;
  const names = reply.split('\r\n').filter((line) => line.startsWith('USN:'));
  return names.at(-1)?.split(':')[2];
}

/** Parses a search result: the raw response on iOS, the player's id on Android. Anyone on the network can respond, so the address is validated. */
export function sonosPlayerOf({ result, pId, ip }: Record<string, unknown>) {
  const playerId = typeof result === 'string' ? playerIdIn(result) : pId;
  return typeof playerId === 'string' && playerId && typeof ip === 'string' && isHomeAddress(ip) ? { playerId, ip } : undefined;
}

/** Records the current address of one of the home's players, and notifies the service and the bus. */
export function saveSonosAddress(event: Record<string, unknown>) {
  const found = sonosPlayerOf(event);
  const entry = found && Object.entries(sonosMap).find(([, { playerId }]) => playerId === found.playerId);
  if (!found || !entry) return;
  const [deviceId, player] = entry;
  Object.assign(player, { ip: found.ip, foundFrom: netInfo.details?.ipAddress });
  void ServiceApi.updatePlayerLocalIp({ deviceId, ip: found.ip });
  if (!getDeviceCacheByDeviceId(deviceId)) return;
  emitMsg('sonos_found', { deviceId });
  void localSonos(deviceId).then((local) => local?.initSonosLocalData());
}

/** Searches the home network for a device's player. */
export function searchSonos(deviceId: string, playerId: string) {
  sonosMap[deviceId] = { ...sonosMap[deviceId], playerId, port: SONOS_PORT };
  const bridge = app.bridge('SonosBridge');
  if (app.os === 'ios') bridge?.searchSonos?.('1');
  else bridge?.searchSonos?.(playerId, (ip) => saveSonosAddress({ pId: playerId, ip }));
}

/** The player's address, if it has been found and the phone may be on its network. */
function sonosIp(deviceId: string) {
  const { ip, foundFrom } = sonosMap[deviceId] ?? {};
  const mayReach = netInfo.type === 'wifi' || netInfo.type === 'unknown';
  return mayReach && foundFrom === netInfo.details?.ipAddress ? ip : undefined;
}

export const checkSonosLocal = (deviceId: string) => !!sonosIp(deviceId);

/** The same for music libraries. By a switch in the device's settings, the user can have them loaded from the cloud. */
export const checkSonosLocalWithSwitch = (deviceId: string) => globalData.supportSonosLocal && checkSonosLocal(deviceId);

export function useSonosAddress(deviceId: string): LanDevice | undefined {
  const ip = useBusValue(['sonos_found', 'net_info_changed'], () => sonosIp(deviceId));
  return ip ? { ip, port: SONOS_PORT } : undefined;
}

/** The player, if it can be driven directly. The first call loads the UPnP client and the XML parser. */
export async function localSonos(deviceId: string) {
  const ip = sonosIp(deviceId);
  const code = ip ? await import('./sonos/player').catch(() => undefined) : undefined;
  return code?.sonosPlayer(deviceId, { ip, port: SONOS_PORT });
}

/** The address of a picture on the player, or an empty text. */
export function sonosPicture({ ip, port }: LanDevice, path: string) {
  const url = lanUrl(ip, port, path);
  return url ? (app.lanRoute?.(url) ?? url) : '';
}
