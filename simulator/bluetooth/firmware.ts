// How a device reads what comes over its link. It shares no code with the app's message builders, so that a slip in them shows.
import type { World } from '../world';
import { resetAirDevice, threadAddress, type AirDevice } from './inReach';

export type Message = [cmd: number, data: string];

/** What the device sends back, in order, and whether the link breaks. */
type Reaction = { answers?: Message[]; dropsLink?: boolean; failsSend?: boolean };

export const PASS_CODE = '1234';
const IMAGE_SIZE = 200;

const frames = {
  identify: '021900' + '00050000063600240200250303002404003605250006001818',
  radioOff: '021500' + '000500000336002402002503070025040d00290518',
  readRadio: '021300' + '000500000136002402002503070025040d0018',
};

function takeFrame(device: AirDevice, frame: string): Reaction {
  if (frame === frames.identify) device.identified++;
  if (frame === frames.radioOff) {
    device.isRadioOff = true;
    if (device.manner === 'cutsLinkAtRadioOff') return { dropsLink: true, failsSend: true };
  }
  if (frame !== frames.readRadio) return {};
  return { answers: [[21, `000500000236002402002503070025040d00${device.isRadioOff ? '29' : '28'}0518`]] };
}

function takeWifi(device: AirDevice, bytes: Buffer): Reaction {
  const nameEnd = 1 + (bytes[0] ?? 0);
  const isWhole = bytes.length === nameEnd + 1 + (bytes[nameEnd] ?? NaN);
  if (isWhole) device.wifi = { ssid: bytes.toString('utf8', 1, nameEnd), password: bytes.toString('utf8', nameEnd + 1) };
  return { answers: [33, 34].map((cmd) => [cmd, isWhole ? '00' : '01']) };
}

/** The messages of a firmware transfer. The older method begins and ends with the device's own. */
export function transferMessages({ manner }: AirDevice, method: 'older' | 'newer'): Message[] {
  if (manner === 'silent') return [];
  const progress = [1, 2, 3, 4].map((quarter): Message => [9903, String((IMAGE_SIZE * quarter) / 4)]);
  const transfer: Message[] = [[9901, String(IMAGE_SIZE)], [9902, ''], ...progress, [9904, '']];
  const isTaken = manner !== 'refusesFirmware';
  return method === 'older' ? [[5, '00'], ...transfer, [6, isTaken ? '00' : '01']] : [...transfer, [isTaken ? 9906 : 9905, '']];
}

export function react(world: World, device: AirDevice, cmd: number, isFramed: boolean, data: string): Reaction {
  if (device.manner === 'silent' || isFramed !== (cmd === 20) || !/^([\da-f]{2})*$/.test(data)) return {};
  if (device.manner === 'breaksLink') return { dropsLink: true };
  const answer = (...message: Message) => ({ answers: [message] });
  switch (cmd) {
    case 4:
      return { answers: transferMessages(device, 'older') };
    case 7:
      resetAirDevice(world, device);
      return { dropsLink: true };
    case 11: {
      // 16 bytes of key, 2 of PAN id, 1 of channel.
      if (data.length !== 38) return answer(12, '01');
      device.credentials = data;
      const address = device.manner === 'emptyAddress' ? '' : `00${threadAddress(device)}`;
      return {
        answers: [
          [12, '00'],
          [13, '01'],
          [13, address],
        ],
      };
    }
    case 14:
      return answer(15, device.credentials ? `00${device.credentials}${threadAddress(device)}`.toUpperCase() : '01');
    case 16:
      if (!device.credentials || data.length !== 4) return answer(17, '01');
      device.nodeId = data;
      return answer(17, '00');
    case 18:
      return answer(19, `0101aa0502${PASS_CODE}`);
    case 20:
      return takeFrame(device, data);
    case 32:
      return takeWifi(device, Buffer.from(data, 'hex'));
    case 35:
      device.isPaired = true;
      return answer(36, '00');
    default:
      return {};
  }
}
