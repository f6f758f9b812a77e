import { emitMsg } from '#/core/events/bus';
import { noteSonosPlayer } from '#/core/lan/sonosDiscovery';
import { onNativeEvent } from '#/platform/nativeEvents';

/** Posts on the bus what the native host finds around the phone, until the returned function is called. */
export function relayNativeEvents() {
  const ends = [
    ...(['BLEScanResult', 'BLEConnect', 'BLEMsg'] as const).map((name) => onNativeEvent(name, (event) => emitMsg(name, event))),
    onNativeEvent('sonosSearch', noteSonosPlayer),
  ];
  return () => ends.forEach((end) => end());
}
