import { emitMsg } from '#/core/events/bus';
import { saveSonosAddress } from '#/core/lan/sonosDiscovery';
import { number, record, text } from '#/core/request/readers';
import { onNativeEvent } from '#/platform/nativeEvents';

const readScanResult = record({ name: text, addr: text, bondState: number, rssi: number });
const readLinkChange = record({ connect: number, sn: text });
const readMessage = record({ cmd: number, data: text });

/** Posts on the bus what the native host finds around the phone, until the returned function is called. */
export function relayNativeEvents() {
  const ends = [
    onNativeEvent('BLEScanResult', (event) => emitMsg('BLEScanResult', readScanResult(event))),
    onNativeEvent('BLEConnect', (event) => emitMsg('BLEConnect', readLinkChange(event))),
    onNativeEvent('BLEMsg', (event) => emitMsg('BLEMsg', readMessage(event))),
    onNativeEvent('sonosSearch', saveSonosAddress),
  ];
  return () => ends.forEach((end) => end());
}
