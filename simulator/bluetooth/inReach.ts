// The wireless devices within reach of the phones. The radio and the cloud service share them: one that joins a home changes its advertised
// name. The phone's action `airDevice` `{ serial, manner }` changes how one behaves.
import type { PageType } from '#/device/kinds';
import { stateOf } from '../state';
import { now, type World } from '../world';

export const manners = [
  'plain',
  'emptyAddress',
  'refusesFirstLink',
  'refusesAuthorisation',
  'cutsLinkAtRadioOff',
  'refusesFirmware',
  /** Links and authorises, and is gone at the first request. */
  'breaksLink',
  /** Links and authorises, and then answers nothing. */
  'silent',
] as const;

export type AirDevice = {
  serial: string;
  name: string;
  kind: PageType;
  icon: string;
  category: string;
  rssi: number;
  manner: (typeof manners)[number];
  /** For the radio module of a gateway, lock or bed. */
  role?: 'gateway' | 'lock' | 'bed';
  /** Keys were exchanged with it. */
  isPaired?: boolean;
  /** It is set up over Wi-Fi, not over Thread. */
  isWifi?: boolean;
  /** Hexadecimal: the key, PAN id and channel of the network that it is in. */
  credentials?: string;
  nodeId?: string;
  /** The home that the service has it in. */
  homeId?: string;
  wifi?: { ssid: string; password: string };
  isRadioOff: boolean;
  /** How often it was asked to show itself. */
  identified: number;
  restartsUntil?: number;
};

/** A serial number is also the device's pairing code. */
export const Serials = {
  light: 'A1000001',
  switch: 'A1000002',
  curtain: 'A1000003',
  sensor: 'A1000004',
  otherHome: 'A1000005',
  wifi: 'A1000006',
  lock: 'L1000001',
  secondLock: 'L1000002',
  bed: 'L1000003',
  wiredGateway: 'G1000001',
  wirelessGateway: 'G1000002',
  homeGateway: 'G1000003',
};

const device = (serial: string, name: string, kind: PageType, icon: string, category: string, rssi: number, more?: Partial<AirDevice>) =>
  ({ serial, name, kind, icon, category, rssi, manner: 'plain', isRadioOff: false, identified: 0, ...more }) satisfies AirDevice;

/** The radio of something that joins no Thread network. */
const module = (serial: string, name: string, kind: PageType, icon: string, rssi: number, role: AirDevice['role']) =>
  device(serial, name, kind, icon, role ?? '', rssi, { role });

export const airOf = stateOf((_world: World): AirDevice[] => [
  device(Serials.light, 'Smart downlight', 'templight', 'list_block_light', 'light', -50),
  device(Serials.switch, 'Wall switch', 'defaultlight', 'list_block_switch', 'switch', -70, { manner: 'emptyAddress' }),
  device(Serials.curtain, 'Curtain motor', 'defaulthorcurtain', 'list_block_horcurtain', 'curtain', -85, { manner: 'refusesFirstLink' }),
  device(Serials.sensor, 'Climate sensor', 't_h_sensor', 'list_block_sensor_temp', 'sensor', -64, { manner: 'refusesAuthorisation' }),
  device(Serials.otherHome, 'Light strip', 'templight', 'list_block_light', 'light', -74, {
    credentials: 'ee'.repeat(19),
    nodeId: '0009',
    homeId: 'elsewhere',
  }),
  device(Serials.wifi, 'Wi-Fi socket', 'commonplug', 'list_block_socket', 'switch', -56, { isWifi: true }),
  module(Serials.lock, 'Lock module', 'dsmlock', 'list_block_lock', -58, 'lock'),
  module(Serials.secondLock, 'Cellar lock module', 'dsmlock', 'list_block_lock', -82, 'lock'),
  module(Serials.bed, 'Smart bed', 'sim_bed', 'bed_time', -72, 'bed'),
  module(Serials.wiredGateway, 'Gateway', 'qel_gw', 'list_block_gateway_2', -61, 'gateway'),
  module(Serials.wirelessGateway, 'Gateway', 'qel_gw', 'list_block_gateway_2', -63, 'gateway'),
  module(Serials.homeGateway, 'Gateway', 'qel_gw', 'list_block_gateway_2', -66, 'gateway'),
]);

/** Other makers' devices. One advertises no name. */
export const strangers = [{ name: 'Earbuds 3F', rssi: -66 }, { rssi: -90 }];

export const airDevice = (world: World, serial: string | undefined) => airOf(world).find((each) => each.serial === serial);

/** Takes an advertised name, with or without its state, or a bare serial number. */
export const airDeviceNamed = (world: World, name: string) => airDevice(world, /^VQ_([^_]*)/.exec(name)?.[1] ?? name);

export const advertisedName = ({ serial, nodeId, role }: AirDevice) => `VQ_${serial}${role ? '' : `_${nodeId ? 1 : 0}`}`;

export const isAwake = (world: World, { restartsUntil = 0 }: AirDevice) => restartsUntil <= now(world);

export const threadAddress = ({ serial }: AirDevice) => `fd00${'0'.repeat(12)}${Buffer.from(serial).toString('hex')}`;

/** It leaves its network, and is back on the air after 5 s. */
export function resetAirDevice(world: World, target: AirDevice) {
  Object.assign(target, { credentials: undefined, nodeId: undefined, isRadioOff: false, restartsUntil: now(world) + 5000 });
}
