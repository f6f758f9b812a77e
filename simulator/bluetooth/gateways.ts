// Gateways that nobody has added yet, by the barcode on their back. Each has a Bluetooth module, which takes the Wi-Fi's name and password.
import { stateOf } from '../state';
import type { World } from '../world';
import { airDevice, Serials } from './inReach';

type BoxedGateway = {
  serial: string;
  name: string;
  module: string;
  /** It is in the home network already. */
  isWired?: boolean;
  /** Its module reads the Wi-Fi's name and password backwards. */
  needReverseSSID?: boolean;
};

export const Barcodes = { wired: 'QGW20260000001', wireless: 'QGW20260000002' };

const boxedOf = stateOf((_world: World): BoxedGateway[] => [
  { serial: Barcodes.wired, name: 'Cable gateway', module: Serials.wiredGateway, isWired: true },
  { serial: Barcodes.wireless, name: 'Attic gateway', module: Serials.wirelessGateway, needReverseSSID: true },
]);

export const boxedGateway = (world: World, serial: string) => boxedOf(world).find((each) => each.serial === serial);

/** The module of a gateway. Those that homes came with share one. */
export const moduleOf = (world: World, serial: string) => airDevice(world, boxedGateway(world, serial)?.module ?? Serials.homeGateway);
