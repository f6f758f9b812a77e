import type { CloudDeviceAddList } from './cloud';
import { form, get, is, json, UPLOAD_TIMEOUT } from './row';
import type { Candidate } from './shapes';

/** A personal developer account. `global` is "0" in China. */
export type YsSelfAuth = { mapId: string; accessKey: string; accessSecret: string; accessToken?: string; global?: string };

type YsModel = { category?: string; deviceType?: string; status?: number; deviceCover?: string };

export type YsCamera = YsModel & { deviceSerial: string; cameraNo: number; name: string };

/** `name` is its name in the home. */
export type YsRegisteredCamera = YsCamera & { homeDeviceId?: string; homeStructId?: string; homeStructName?: string };

export type YsRegistration = YsModel & {
  roomId: string;
  deviceName: string;
  appKey: string;
  deviceSerialNo: string;
  channelNo: number;
  ysDeviceName: string;
};

/** What the camera cloud's own pages need. `token` is a secret. */
type YsAccess = { appKey?: string; token?: string; serialNo?: string; cameraIndex?: number; global?: string };

/** A position that a camera remembers. */
export type PtzPreset = { id: string; presetName?: string };

/** `personStatus` 0 and 4: the terminal still learns the person; 2: it forgets them. Without a start or an end they may always come. */
export type DoorAccessPerson = {
  personNo: string;
  personName?: string;
  imgUrl?: string;
  validStartTime?: number;
  validEndTime?: number;
  personStatus?: number;
  errorCode?: string;
  errorMsg?: string;
};

/** `extraInfo` is the terminal's own login as JSON, with its password. `syncStatus` 1: known, 2: connected. */
type TerminalConfig = { syncStatus?: number; extraInfo?: string; persons?: DoorAccessPerson[] };

/** A device with either mark is chosen. `strcutId`, which the service spells so, is the room's id. */
type DoorCandidate = Candidate & { checked?: boolean };
export type DoorAccessForm = {
  cameras?: DoorCandidate[];
  locks?: DoorCandidate[];
  bells?: DoorCandidate[];
  deviceId?: string;
  deviceName?: string;
  strcutId?: string;
  structName?: string;
};

export const ys = {
  getYsDeviceDTO: get('/ys/getYsDeviceDTO', 'deviceId', { answer: is<(YsAccess & { limitSecs?: number }) | undefined> }),
  getYsDoorAccessDeviceDTO: get('/ys/getYsDoorAccessDeviceDTO', 'deviceId', {
    answer: is<(YsAccess & { canOpenDoor?: number; openType?: number }) | undefined>,
  }),
  getYsCameraExConfig: get('/ys/getCameraConfigDTO', 'deviceId', {
    answer: is<{ ptzPresetShow?: boolean; ptzPresetList?: PtzPreset[] }>,
  }),
  getYsDoorAccessExConfig: get('/ys/getDoorAccessConfigDTO', 'deviceId', { answer: is<TerminalConfig> }),
  getYsAuthListDTO: get('/ys/getYsDeviceListDTO', '', {
    result: 'plain',
    answer: is<{ needAuth?: boolean; lst?: YsSelfAuth[] } | undefined>,
  }),
  delYsAuthMap: form('/ys/delAuthMap', 'mapId'),
  getYsAddListDTO: get('/ys/getYsAddListDTO', '', { answer: is<(CloudDeviceAddList & { showSelfEntry?: boolean }) | undefined> }),
  getConfigYsDeviceDTO: get('/ys/getConfigYsDeviceDTO', 'appKey', {
    result: 'plain',
    answer: is<{ lstDevice?: Partial<YsRegisteredCamera>[] } | undefined>,
  }),
  regYsDevice: json('/ys/regDevice', '', { body: is<YsRegistration> }),
  regYsDevice2: json('/ys/regDevice2', '', { body: is<YsRegistration> }),
  getDoorAccessSelectListDTO: get('/ys/getDoorAccessSelectListDTO', 'deviceId', {
    result: 'reply',
    fixed: { getType: 1 },
    answer: is<DoorAccessForm>,
  }),
  bindDoorAccessDevices: json('/ys/bindDoorAccessDevices', '?deviceId ?deviceName ?structId cameras locks bells', {
    result: 'reply',
    changes: 'devices',
  }),
  addPtzPreset: form('/ys/addPtzPreset', 'deviceId', { result: 'reply', changes: 'settings' }),
  modifyPtzPresetName: form('/ys/modifyPtzPresetName', 'deviceId id name', { result: 'reply', changes: 'settings' }),
  clearPtzPreset: form('/ys/clearPtzPreset', 'homeDeviceId id', { result: 'reply', changes: 'settings' }),
  syncDeviceToHost: form('/ys/syncDeviceToHost', 'deviceId name pwd ip', { result: 'reply' }),
  syncPersons: form('/ys/syncPersons', 'deviceId', { result: 'reply' }),
  downPersonImg: form('/ys/downPersonImg', 'deviceId personNo img?', { result: 'reply' }),
  delPersonInfo: form('/ys/delPersonInfo', 'deviceId personNo', { result: 'reply', changes: 'settings' }),
  uploadDoorAccessImgBig: json('/ys/uploadDoorAccessImgBig', 'imgData', {
    result: 'reply',
    timeout: UPLOAD_TIMEOUT,
    answer: is<{ imgUrl?: string }>,
  }),
  downPersonInfo: json(
    '/ys/downPersonInfo',
    '?deviceId personName personPwd validStartTime validEndTime startTime endTime imgUrl forever',
    { result: 'reply', fixed: { personType: 1, authType: 1 }, changes: 'settings' },
  ),
  initSelfToken: form('/ys/initSelfToken', 'appKey appSecret global', { result: 'reply' }),
  getSelfToken: form('/ys/getSelfToken', 'appKey', { readOnly: true, result: 'reply', answer: is<{ token?: string }> }),
};
