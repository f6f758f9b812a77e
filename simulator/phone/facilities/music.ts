import type { Simulation } from '../../simulation';
import type { Behaviour } from '../facility';
import type { Phone } from '../phone';

const ssdpResponse = (playerId: string, ip: string) =>
  [
    'HTTP/1.1 200 OK',
    `LOCATION: http://${ip}:1400/xml/device_description.xml`,
    `USN: uuid:${playerId}::urn:schemas-upnp-org:device:ZonePlayer:1`,
  ].join('\r\n');

/** The search for Sonos players, and the volume keys. */
export const music = {
  start(phone: Phone, { world }: Simulation): Behaviour {
    function search(playerId: string, found?: (ip: string) => void) {
      if (phone.state.network !== 'home') return;
      for (const { pageType, online, cloudId, properties } of world.homes.flatMap(({ devices }) => devices)) {
        const { ip } = properties;
        if (pageType !== 'sonos' || !online || !cloudId || !ip) continue;
        if (phone.state.os === 'ios') phone.sendEvent('sonosSearch', { result: ssdpResponse(cloudId, ip), ip });
        else if (cloudId === playerId) found?.(ip);
      }
    }
    const press = (key: string) => () => phone.sendEvent('volumeKey', { key });
    return {
      bridges: { SonosBridge: { searchSonos: { args: 'playerId', run: search } }, VolumeKeyBridge: { capture: { args: 'captured' } } },
      actions: { volumeUp: { label: 'Volume up', run: press('up') }, volumeDown: { label: 'Volume down', run: press('down') } },
    };
  },
};
