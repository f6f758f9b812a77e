import type { SceneConditionItem } from './ai.types';
import type { OpenPanel, OpenPanelVersion, PanelKeyRecord, RotateBindForm, SelfButton } from './panel.types';
import type { DeviceRecord, FunValues, Page, SceneRecord } from './records';
import { form, get, is, json } from './row';
import type { Candidate } from './shapes';

export type DeviceSceneLists = { sceneList?: SceneRecord[]; linkSceneList?: SceneRecord[]; canEditScene?: boolean };

type Capability =
  `can${'Bind' | 'OneKeyCurtainBind' | 'BindRotate' | 'BindIncDec' | 'ChangeCategory' | 'ChangeType' | 'Del' | 'Fix' | 'Reset' | 'Restart' | 'EnableBle'}`;

/** What the settings of a device show and offer. */
export type DeviceConfigInfo = Partial<Record<Capability, boolean>> & {
  uuid: string;
  name?: string;
  roomId?: string;
  roomName?: string;
  favStatus?: boolean;
  /** 0 shown, 1 hidden in rooms and categories, 2 only in scenes, 3 only among the wireless devices. */
  hideStatus?: number;
  /** 1 leaves it out of the Home tab's counts. */
  forbidStatStatus?: number;
  /** 1 turns voice control off. */
  forbidVoiceStatus?: number;
  sn?: string;
  ip?: string;
  netName?: string;
  verName?: string;
  hasNewVer?: boolean;
  parentDeviceId?: string;
  gatewaySn?: string;
  /** 0 while its gateway does not have it yet. */
  gatewaySyncStatus?: number;
  categoryName?: string;
  typeName?: string;
  /** What it may be changed to: id to name. */
  mapCategory?: Record<string, string>;
  mapType?: Record<string, string>;
  voiceAliasList?: string[];
};

/** One configurable property of a device. */
export type DeviceProperty = {
  key: string;
  name?: string;
  value?: string | number;
  /** 1, 3 and 4 a choice; 2 and 5 a number; 6 a switch; 7 an action. Any other is only shown. */
  valueType?: number;
  /** `{ min, max, step }` of a number, or the options of a choice; parsed or as JSON text. */
  valueRange?: unknown;
  /** With 1 the service stores it. Otherwise the device has to confirm it. */
  appShowType?: number;
  /** 0 hides it. */
  showTag?: number;
  propertyUnit?: string;
  explainContent?: string;
  /** Help sections `{ id, name, desc }`; parsed or as JSON text. */
  detailDesc?: unknown;
};

/** A key that steps other devices up or down. */
export type IncDecBinding = {
  funNo?: string;
  funNoName?: string;
  bindKey?: string;
  bindKeyName?: string;
  bindType?: number;
  bindedList?: DeviceRecord[];
};

export type DeviceTimer = {
  /** Empty for a new one. */
  uuid: string;
  deviceId: string;
  /** 1 on, 2 off. */
  status?: number;
  funNo: string;
  funVal: string;
  canModify?: boolean;
  /** 0 a moment, 1 a period. */
  valType?: number;
  /** 0 once, 1 daily, 2 weekly. */
  repeatType?: number;
  /** Weekdays from 0 (Monday), joined by ",". */
  repeatDays: string;
  assignDates?: unknown[];
  /** A character for each time: "0" by the clock, "1" from sunrise, "2" from sunset. */
  timeType: string;
  /** Milliseconds from midnight or from the sun's event; the two of a period are joined by "|". */
  timeLimit: string;
  timeStatus?: number;
};

export type DeviceLogRow = { uuid?: string; logDate?: string; logTime: string; logTimeStamp?: number; desc?: string; fromDesc?: string };
export type DeviceLogDay = { logDate: string; logWeekDay: string; listSub: DeviceLogRow[] };

/** What a remote's key is bound to, or could be. As a whole it is the trigger of a new scene. */
export type KeyBinding = Partial<SceneConditionItem> & { sceneId?: string; sceneType?: number };

const keyBindings = { result: 'silent', answer: is<{ list?: KeyBinding[] }> } as const;

export const device = {
  getAllDeviceList: get('/device/getAllDeviceList', 'page', {
    result: 'reply',
    fixed: { pageSize: 100 },
    ownReader: true,
    answer: is<DeviceRecord[]>,
  }),
  getAllDeviceFunValMap: get('/device/getAllDeviceFunValMap', '', {
    result: 'reply',
    ownReader: true,
    answer: is<Record<string, FunValues | null>>,
  }),
  hostDown: json('/device/downHttpCmd', 'url method headers params body', { answer: is<string> }),
  /** The device's response, as JSON text or already parsed. */
  getHostResult: get('/device/getHttpCmdResult', 'requestId', { answer: is<string | Record<string, unknown>> }),
  getDeviceDetail: get('/device/getDevicePageInfoV2', 'deviceId', { result: 'plain', ownReader: true, answer: is<DeviceRecord> }),
  getSceneListByDeviceId: get('/device/getSceneListByDeviceIdV2', 'deviceId', {
    result: 'plain',
    cache: 'getSceneListByDeviceId',
    answer: is<DeviceSceneLists>,
    updates: 'device.scenes',
  }),
  getDeviceConfig: get('/device/getDeviceConfigV2', 'deviceId', { cache: 'getDeviceConfigV2', answer: is<DeviceConfigInfo> }),
  getDeviceProperties: get('/device/getDeviceProperties', 'deviceId', {
    result: 'plain',
    cache: 'getDeviceProperties',
    answer: is<Record<string, string>>,
    secure: true,
    updates: 'device.properties',
  }),
  getDevicePropertiesWithConfig: get('/device/getDevicePropertiesWithConfig', 'deviceId', {
    answer: is<{ props?: DeviceProperty[] }>,
    updates: 'device.props',
  }),
  updateDeviceProperty: get('/device/updateDeviceProperty', 'deviceId key val'),
  configProperty: json('/device/configProperty', '?deviceId', {
    body: is<Record<string, string | number | boolean>>,
    answer: is<{ id?: string }>,
  }),
  getAsyncCmdLogResult: get('/device/getAsyncCmdLogResult', 'id', { answer: is<number | undefined> }),
  getFunValLimitEnumConfigSelectMap: get('/device/getFunValLimitEnumConfigSelectMap', 'deviceId funNo', {
    answer: is<Record<string, string>>,
  }),
  setFunValConfig: form('/device/setFunValConfig', 'deviceId funNo val valType'),
  modifyDeviceName: form('/device/modifyDeviceName', 'deviceId name', { result: 'plain', updates: 'device.name', changes: 'devices' }),
  modifyDeviceStructId: form('/device/modifyDeviceStructId', 'deviceId structId', {
    result: 'plain',
    updates: 'device.room',
    changes: ['devices', 'favourites'],
  }),
  changeIconIndex: form('/device/changeIconIndex', 'deviceId iconIndex', { result: 'plain', updates: 'device.icon', changes: 'devices' }),
  setDeviceHideStatus: form('/device/setDeviceHideStatus', 'deviceId hideStatus', {
    result: 'plain',
    updates: 'device.hidden',
    changes: ['devices', 'favourites'],
  }),
  setDeviceForbidStatStatus: form('/device/setDeviceForbidStatStatus', 'deviceId status', { result: 'plain', updates: 'device.uncounted' }),
  setDeviceForbidVoiceStatus: form('/device/setDeviceForbidVoiceStatus', 'deviceId forbidVoiceStatus', {
    result: 'plain',
    changes: 'devices',
  }),
  setDeviceVoiceAlias: json('/device/setDeviceVoiceAlias', '?deviceId', { result: 'plain', body: is<readonly string[]> }),
  setDeviceHideStatusBatch: json('/device/setDeviceHideStatusBatch', '?hideStatus', {
    body: is<readonly string[]>,
    changes: ['devices', 'favourites'],
  }),
  changeDeviceCategory: form('/device/changeDeviceCategory', 'deviceId deviceCategoryId', { changes: 'devices' }),
  changeDeviceType: form('/device/changeDeviceType', 'deviceId appDeviceTypeId', {
    answer: is<{ id?: string } | null>,
    changes: 'devices',
  }),
  delDeviceByHomeDeviceId: form('/device/delDevice', 'deviceId', { changes: 'devices' }),
  favDevice: form('/device/favDevice', 'ids,', { changes: 'favourites' }),
  unFavDevice: form('/device/unFavDevice', 'ids,', { changes: 'favourites' }),
  fixDevice: form('/device/fixDevice', 'deviceId'),
  getCanReplaceDeviceList: get('/device/getCanReplaceDeviceList', 'deviceId', { answer: is<{ list: DeviceRecord[] }> }),
  replaceDevice: form('/device/replaceDevice', 'oldDeviceId newDeviceId', { changes: 'devices' }),
  getDeviceTimeList: get('/device/getDeviceTimeSceneListByDeviceId', 'deviceId', {
    cache: 'getDeviceTimeList',
    answer: is<{ timeList?: DeviceTimer[]; canAdd?: boolean }>,
  }),
  saveDeviceTime: json('/device/saveTimeScene', '', { body: is<DeviceTimer>, changes: 'timers' }),
  modifyDeviceTimeStatus: form('/device/modifySceneStatusByTimeId', 'timeId status', { changes: 'timers' }),
  delTimeScene: form('/device/delTimeSceneByTimeId', 'timeId', { changes: 'timers' }),
  getBindDeviceList: get('/device/getBindDeviceList', 'deviceId bindType= bindKey= localDistribute=', {
    cache: 'getBindDeviceList',
    answer: is<{ list: (DeviceRecord & Pick<Candidate, 'selected' | 'disabled'>)[] }>,
  }),
  getBindedDeviceList: get('/device/getBindedDeviceList', 'deviceId bindKey= actionFunNo= bindType', {
    cache: 'getBindedDeviceList',
    answer: is<{ list: DeviceRecord[] }>,
  }),
  saveBindDevices: form('/device/saveBindDevices', 'deviceId ids, bindType= bindKey= actionFunNo= localDistribute=', {
    changes: 'bindings',
  }),
  getIncDecBindMapList: get('/device/getIncDecBindMapList', 'deviceId', {
    cache: 'getIncDecBindMapList',
    answer: is<{ list?: IncDecBinding[] }>,
  }),
  getDeviceFunLogs: get('/device/getDeviceFunLog4Page', 'deviceId pageNo pageSize funNo=', {
    loading: true,
    answer: is<Page<DeviceLogRow> & { currentPage?: number }>,
  }),
  getDeviceStatLog4Page: get('/device/getDeviceStatLog4Page', 'deviceId pageNo pageSize funNo', {
    loading: true,
    answer: is<Page<DeviceLogRow>>,
  }),
  getTriggerLog4Page: get('/device/getTriggerLog4Page', 'deviceId pageNo pageSize', { answer: is<Page<DeviceLogDay>> }),
  sortCategoryDevices: json('/device/sortCategoryDevices', '?categoryId', { body: is<readonly string[]> }),
  getCurtainChildDevice: form('/device/getCurtainChildDevice', 'deviceId', { readOnly: true, answer: is<Partial<Record<1 | 2, string>>> }),
  addCurtainSet: form('/device/addCurtainSet', 'deviceIds, deviceName homeStructId'),
  getPanelBindedDeviceList: get('/device/getPanelBindedDeviceList', 'deviceId', {
    cache: 'getPanelBindedDeviceList',
    answer: is<{ devices?: PanelKeyRecord[] }>,
  }),
  getPanelSelectDeviceList: get(
    '/device/getPanelSelectDeviceList',
    'deviceId bindType bindKey= triggerFunNo= actionFunNo= localDistribute=',
    { cache: 'getPanelSelectDeviceList', answer: is<Candidate[]> },
  ),
  savePanelBindDevices: form(
    '/device/savePanelBindDevices',
    'deviceId bindType bindKey= ids, triggerFunNo= actionFunNo= localDistribute=',
    { changes: 'bindings' },
  ),
  unBindPanelDevice: form('/device/unBindPanelDevice', 'deviceId bindType bindKey= id triggerFunNo= actionFunNo=', { changes: 'bindings' }),
  sortRoomDevices: json('/device/sortRoomDevices', '?structId', { body: is<readonly string[]> }),
  delCloudDeviceByInnerDeviceId: form('/device/delDeviceByInnerDeviceId', 'innerDeviceId'),
  getDeviceSelfBtns: get('/device/getSelfBtns', 'homeDeviceId', {
    cache: 'getDeviceSelfBtns',
    answer: is<{ canAdd?: boolean; list?: SelfButton[] }>,
  }),
  getDeviceSelectSelfBtns: get('/device/getSelectSelfBtns', 'homeDeviceId btnType', {
    cache: 'getDeviceSelectSelfBtns',
    answer: is<Candidate[]>,
  }),
  addDeviceSelfBtns: json('/device/addSelfBtns', '?homeDeviceId', { body: is<readonly SelfButton[]>, changes: 'shortcuts' }),
  delSelfBtns: json('/device/delSelfBtns', '?homeDeviceId', { body: is<readonly SelfButton[]>, changes: 'shortcuts' }),
  sortDeviceSelfBtns: json('/device/sortSelfBtns', '?homeDeviceId', { body: is<readonly SelfButton[]> }),
  getHostSecurityDeviceHomeDeviceId: get('/device/getHostSecurityDeviceHomeDeviceId', 'hostId', {
    answer: is<string | { homeDeviceId?: string; deviceId?: string } | null>,
  }),
  bindHostSecurityDevice: form('/device/bindHostSecurityDevice', 'hostId homeDeviceId='),
  getHasBindDeviceList: get('/device/remote/getHasBindDeviceList', 'deviceId', { answer: is<Candidate[]> }),
  getCanSelectBindDeviceList: get('/device/remote/getCanSelectBindDeviceList', 'deviceId', { answer: is<Candidate[]> }),
  bindControlDevice: form('/device/remote/bindControlDevice', 'deviceId controlDeviceId', { changes: 'bindings' }),
  unBindControlDevice: form('/device/remote/unBindControlDevice', 'deviceId controlDeviceId', { changes: 'bindings' }),
  triggerRemoteFunScene: form('/device/remote/triggerRemoteFunScene', 'deviceId funNo funVal'),
  getOpenPanelVersionInfo: json('/device/getOpenPanelVersionInfo', '', {
    readOnly: true,
    body: is<OpenPanel>,
    answer: is<OpenPanelVersion>,
  }),
  getOpenPanelPreviewDevice: get('/device/getOpenPanelPreviewDevice', 'panelId panelName', { answer: is<string> }),
  endOpenPanelDeviceNotify: get('/device/endOpenPanelDeviceNotify', '', { body: is<Record<string, unknown>> }),
  getRemoteKeyBindDTO: get('/device/getRemoteKeyBindDTO', 'deviceId keyNo', keyBindings),
  syncFun: get('/device/syncFun', 'deviceId funNo', { result: 'reply' }),
  getDevicePageInfo: get('/device/getDevicePageInfo', 'deviceId', { result: 'reply' }),
  updateNotifyStatus: form('/device/updateNotifyStatus', 'deviceId notifyStatus', { result: 'reply', changes: 'locks' }),
  getRotateBindDeviceList: get('/device/getRotateBindDeviceList', 'deviceId', { answer: is<RotateBindForm> }),
  saveRotateBindDevices: json('/device/saveRotateBindDevices', '', { body: is<RotateBindForm>, changes: 'bindings' }),
  deviceGetBindDeviceList: get('/device/getBindDeviceList', 'deviceId bindKey', { result: 'silent', answer: is<{ list?: Candidate[] }> }),
  deviceSaveBindDevices: form('/device/saveBindDevices', 'deviceId bindKey ids', { result: 'reply', changes: 'bindings' }),
  getCommonRemoteKeyHasBindDTO: get('/device/getCommonRemoteKeyHasBindDTO', 'deviceId funNo? funVal?', keyBindings),
};
