import { emitMsg } from '../events/bus';
import { sonosMap } from '../globals';
import { getDeviceCacheByDeviceId } from '../home/devices';
import { lanAddress } from './lanAddress';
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
  return typeof playerId === 'string' && playerId && typeof ip === 'string' && lanAddress(ip, SONOS_PORT) ? { playerId, ip } : undefined;
}

/** Records the current address of one of the home's players, and notifies the service and the bus. */
export function noteSonosPlayer(event: Record<string, unknown>) {
  const found = sonosPlayerOf(event);
  const entry = found && Object.entries(sonosMap).find(([, { playerId }]) => playerId === found.playerId);
  if (!found || !entry) return;
  const [deviceId, player] = entry;
  player.ip = found.ip;
  void ServiceApi.updatePlayerLocalIp({ deviceId, ip: found.ip });
  if (getDeviceCacheByDeviceId(deviceId)) emitMsg('sonos_found', { deviceId });
}
