// The data of the plain numbered commands.
import { bytesOf, intToHex, stringToHex, stringUTF8ToHex } from './hexText';

export const SUCCESS = '00';
export const NOT_YET = '01';

const MAX_SSID_BYTES = 32;
const MAX_PASSWORD_BYTES = 64;
const PASS_CODE_TAG = '05';

const counted = (hex: string) => intToHex(hex.length / 2) + hex;

/** Undefined if the name or the password is longer than Wi-Fi allows. */
export function wifiMessage(ssid: string, password: string) {
  const name = stringUTF8ToHex(ssid);
  // Devices expect one byte for each character of a password. What doesn't fit in that goes as UTF-8.
  const key = /[\u0100-\uffff]/.test(password) ? stringUTF8ToHex(password) : stringToHex(password);
  return name.length / 2 > MAX_SSID_BYTES || key.length / 2 > MAX_PASSWORD_BYTES ? undefined : counted(name) + counted(key);
}

/** Basic information is a list of tag, length and value. The pass code stays hexadecimal text, and is empty if there is none. */
export function passCodeIn(basicInfo: string) {
  const bytes = bytesOf(basicInfo);
  let passCode = '';
  while (bytes.length >= 2) {
    const [tag, length = ''] = bytes.splice(0, 2);
    const value = bytes.splice(0, parseInt(length, 16)).join('');
    if (tag === PASS_CODE_TAG) passCode = value;
  }
  return passCode;
}

export const removeIpPrefix = (hex: string) => hex.replace(/^00/, '');

export const getLast16BytesAsString = (hex: string) =>
  bytesOf(hex.toLowerCase())
    .slice(-16)
    .map((byte) => byte.padStart(2, '0'))
    .join('');
