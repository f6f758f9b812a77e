// Attribute and command requests over an open link.
import { BLEMsgCmd } from '../native/bluetooth';
import { exCoapRespData4Attr } from './ctlvReply';
import { commandFrame, getCTLV_TAG1_UINT16_Number, readFrame, WirelessValueType, writeFrame, type CtlvPath } from './ctlvRequest';
import { reverseBytes } from './hexText';
import { exchange, send } from './link';

const IDENTIFY = { endpoint: '00', cluster: '0300', command: '00' };
const RADIO_OFF = { endpoint: '00', cluster: '0700', attr: '0D00' };

export const readAttribute = (path: CtlvPath) => send(BLEMsgCmd.CoapReq, readFrame(path));

export const writeAttribute = (path: CtlvPath, value?: string, kind?: WirelessValueType) =>
  send(BLEMsgCmd.CoapReq, writeFrame(path, value, kind));

export const sendCommand = (path: CtlvPath, value?: string, kind?: WirelessValueType) =>
  send(BLEMsgCmd.CoapReq, commandFrame(path, value, kind));

export const sendCommandArrWithPath = (path: CtlvPath, elements: readonly string[] = []) =>
  sendCommand(path, elements.join(''), WirelessValueType.Array);

/** Makes the linked device show which one it is. */
export const identifyDevice = () => sendCommandArrWithPath(IDENTIFY, [getCTLV_TAG1_UINT16_Number('00', 6)]);

/** Switches the linked device's Bluetooth radio off. */
export const disableBleState = () => writeAttribute(RADIO_OFF, 'true', WirelessValueType.Bool);

const readBleState = () => readAttribute(RADIO_OFF);

/** Whether the device confirms that its radio is switched off. */
export const confirmsRadioOff = async (timeout = 2000) =>
  (await exchange(readBleState, BLEMsgCmd.CoapResp, timeout, (reply) => exCoapRespData4Attr(reply, reverseBytes(RADIO_OFF.attr)))) ===
  'true';
