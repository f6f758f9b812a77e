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

/** The player that answered a search. iOS hands over its raw reply, Android its id. Anybody in the network can answer, so the address is checked. */
export function sonosPlayerOf({ result, pId, ip }: Record<string, unknown>) {
  const playerId = typeof result === 'string' ? playerIdIn(result) : pId;
  return typeof playerId === 'string' && playerId && typeof ip === 'string' && lanAddress(ip, SONOS_PORT) ? { playerId, ip } : undefined;
}

/** Notes where a player of the home is now, and tells the service and whoever talks to the player. */
export function noteSonosPlayer(event: Record<string, unknown>) {
  const found = sonosPlayerOf(event);
  const entry = found && Object.entries(sonosMap).find(([, { playerId }]) => playerId === found.playerId);
  if (!found || !entry) return;
  const [deviceId, player] = entry;
  player.ip = found.ip;
  void ServiceApi.updatePlayerLocalIp({ deviceId, ip: found.ip });
  if (getDeviceCacheByDeviceId(deviceId)) emitMsg('sonos_found', { deviceId });
}
