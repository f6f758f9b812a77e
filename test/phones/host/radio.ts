import { phoneOf } from '../../../simulator/phone/phones';
import type { Simulation } from '../../../simulator/simulation';
import type { PhoneSystem } from '../../../tools/phones';

/** The native host's Bluetooth bridge, over the radio of the simulated home. */
export function createRadio(simulation: Simulation, os: PhoneSystem, report: (name: string, payload: object) => void) {
  const phone = phoneOf(simulation);
  phone.set({ os });
  phone.on('broadcast', (sent) => {
    if (sent.kind === 'event' && sent.name.startsWith('BLE')) report(sent.name, sent.payload as object);
  });
  const operations = Object.entries(phone.bridges.BLEBridge!);
  return Object.fromEntries(operations.map(([name, { run }]) => [name, async (...args: never[]) => run?.(...args)]));
}
