import { advertisedName, airDevice, airDeviceNamed, airOf, isAwake, manners, strangers, type AirDevice } from '../../bluetooth/inReach';
import { react, transferMessages, type Message } from '../../bluetooth/firmware';
import { text } from '../../cloud/handler';
import type { Simulation } from '../../simulation';
import { choice, type Behaviour } from '../facility';
import type { Phone } from '../phone';

const ADVERTISING_INTERVAL = 1000;
const MESSAGE_INTERVAL = 150;

/** The phone's Bluetooth adapter. It holds one link at a time. */
function start(phone: Phone, { world, after }: Simulation): Behaviour {
  const seen = new Map<string, number>();
  let stopScan: (() => void) | undefined;
  let link: { device: AirDevice; name: string; isAuthorised: boolean } | undefined;

  function scan(round = 0) {
    const ours = airOf(world).flatMap((device) => (isAwake(world, device) ? { name: advertisedName(device), rssi: device.rssi } : []));
    for (const [index, { name, rssi: usual }] of [...ours, ...strangers].entries()) {
      const rssi = usual - ((round * (index + 1)) % 4);
      if (name) seen.set(name, rssi);
      phone.sendEvent('BLEScanResult', { name, rssi, addr: `C0:FF:EE:00:00:0${index}`, bondState: 10 });
    }
    stopScan = after(ADVERTISING_INTERVAL, () => scan(round + 1));
  }

  function dropLink() {
    if (link) phone.sendEvent('BLEConnect', { connect: 0, sn: link.name });
    link = undefined;
  }

  /** One after the other, for as long as this link lasts. */
  function deliver([message, ...rest]: Message[], over = link) {
    if (!message) return;
    after(MESSAGE_INTERVAL, () => {
      if (link !== over) return;
      phone.sendEvent('BLEMsg', { cmd: message[0], data: message[1] });
      deliver(rest, over);
    });
  }

  function connect(wanted: string) {
    if (!phone.state.bluetooth) throw new Error('Bluetooth is off.');
    const device = airDeviceNamed(world, wanted);
    if (link || !device || !isAwake(world, device)) return;
    link = { device, name: advertisedName(device), isAuthorised: device.manner !== 'refusesAuthorisation' };
    if (device.manner === 'refusesFirstLink') {
      device.manner = 'plain';
      return dropLink();
    }
    phone.sendEvent('BLEConnect', { connect: 2, sn: link.name });
    phone.sendEvent('BLEMsg', { cmd: 3, data: link.isAuthorised ? '00' : '01' });
  }

  function linkedDevice() {
    if (!link?.isAuthorised) throw new Error('There is no authorised link.');
    return link.device;
  }

  function sendText(cmd: number, frameFlag: number, data: string) {
    const { answers = [], dropsLink, failsSend } = react(world, linkedDevice(), cmd, frameFlag === 1, data.toLowerCase());
    deliver(answers);
    if (dropsLink) dropLink();
    if (failsSend) throw new Error('The link broke during the write.');
  }

  function startScan() {
    stopScan?.();
    seen.clear();
    if (phone.state.bluetooth) scan();
  }

  function setManner({ serial, manner }: Record<string, unknown>) {
    const device = airDevice(world, text(serial));
    const known = manners.find((each) => each === manner);
    if (!device || !known) throw new Error(`It takes the serial number of a device on the air, and one of ${manners.join(', ')}.`);
    device.manner = known;
  }

  phone.on('change', () => {
    if (phone.state.bluetooth) return;
    stopScan?.();
    dropLink();
  });

  return {
    bridges: {
      BLEBridge: {
        isBluetoothEnabled: { run: async () => phone.state.bluetooth },
        // The user agrees to the system's question.
        enableBluetooth: { only: 'android', run: async () => phone.set({ bluetooth: true }) },
        startScan: { run: startScan },
        stopScan: { run: () => stopScan?.() },
        checkDeviceScaned: { args: 'name', run: async (name) => ({ code: seen.has(name) ? 0 : 1 }) },
        getAllDevicesRssi: { run: async () => Object.fromEntries(seen) },
        connect: { args: 'name', run: connect },
        checkConnected: { run: async () => link !== undefined },
        disConnect: { run: dropLink },
        // The data may hold a network key or a Wi-Fi password.
        sendText: { args: 'cmd frameFlag secretData', run: sendText },
        setOTAUrl: { args: 'url' },
        startOTANew: { args: 'url', run: () => deliver(transferMessages(linkedDevice(), 'newer')) },
      },
    },
    actions: { airDevice: { label: 'Change how a Bluetooth device behaves', fields: ['serial', 'manner'], run: setManner } },
  };
}

export const radio = { settings: { bluetooth: choice('Bluetooth', [true, 'On'], [false, 'Off']) }, start };
