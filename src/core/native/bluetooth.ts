// The vocabulary of the native Bluetooth bridge.

export enum BLEConnectStatus {
  disconnected = 0,
  connecting = 1,
  connected = 2,
  disconnecting = 3,
}

/**
 * Commands in both directions. A result's `data` is "00" for a success. The 99xx numbers come from the bridge itself, while it
 * transfers a firmware image. The request that `OTAStartResult` answers is the number 4, which has no name.
 */
export enum BLEMsgCmd {
  OAuthResult = 3,
  OTAStartResult = 5,
  OTAFinalResult = 6,
  Reset = 7,
  ResetResult = 8,
  Restart = 9,
  RestartResult = 10,
  Commission = 11,
  CommissionResult = 12,
  CommissionIPResult = 13,
  GetCommissionInfo = 14,
  CommissionInfoResult = 15,
  SetNode = 16,
  SetNodeResult = 17,
  GetBasicInfo = 18,
  BasicInfoResult = 19,
  CoapReq = 20,
  CoapResp = 21,
  ConfigWifi = 32,
  ConfigWifiAck = 33,
  ConfigWifiResult = 34,
  DSMBleKeyPair = 35,
  DSMBleKeyPairResult = 36,
  SelfSendOTAStart = 9901,
  SelfSendOTAInit = 9902,
  SelfSendOTADoing = 9903,
  SelfSendOTADone = 9904,
  SelfSendOTAError = 9905,
  SelfSendOTAVerifySucc = 9906,
}

export type BLEScanResult = { name?: string; addr?: string; bondState?: number; rssi?: number };

/** `sn` is the advertised name of the device, which each of these events has to give. */
export type BLEConnect = { connect?: BLEConnectStatus; sn?: string };

/** `data` is hexadecimal text. */
export type BLEMsg = { cmd?: BLEMsgCmd; data?: string };
