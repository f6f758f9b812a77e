import { stateOf } from '../state';
import type { Device, Home } from '../world';

/** The amplifier that the user has bound to a player. An empty id is none. */
const boundTo = stateOf((_player: Device): { amplifierId?: string } => ({}));

export const bindAmplifier = (player: Device, amplifierId: string) => void (boundTo(player).amplifierId = amplifierId);

const isAmplifier = ({ pageType }: Device) => pageType.endsWith('poweramp');

/** Until one is bound, a player sounds through the one that its property names, or the room's if it has no rival there. */
export function amplifierOf(home: Home, player: Device) {
  const { amplifierId } = boundTo(player);
  if (amplifierId !== undefined) return home.devices.find(({ deviceId }) => deviceId === amplifierId);
  const { amplifier } = player.properties;
  if (amplifier) return home.devices.find(({ name }) => name === amplifier);
  const neighbours = home.devices.filter(({ roomId }) => roomId === player.roomId);
  const players = neighbours.filter(({ pageType }) => pageType.endsWith('player'));
  return players.length > 1 ? undefined : neighbours.find(isAmplifier);
}
