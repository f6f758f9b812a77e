import type { ByFun } from './funKey';

/** One function of a device. */
export type FunEntry = {
  /** Its key: "switch", "bright", "temp", ... */
  funNo: string;
  funNoName?: string;
  /** Its value at the time of the answer. */
  funVal?: string;
  canControl?: boolean;
  canRead?: boolean;
  /** "1" on or off, "2" a choice among named values, "4" a range of numbers. */
  valType?: string | number;
  minVal?: string | number;
  maxVal?: string | number;
  step?: string | number;
  /** Decimal places. */
  scale?: string | number;
  unit?: string;
  validVals?: string[];
  /** Value to the name shown. */
  funVals?: Record<string, string>;
};

/** A device as the service sends it. */
export type DeviceRecord = {
  uuid: string;
  /** Its id at the local host. Without one it is never controlled there. */
  cDevId?: string | number;
  /** Its id at an outside service. */
  cloudId?: string;
  name?: string;
  categoryId?: string;
  pageType?: string;
  online?: boolean;
  canControl?: boolean;
  roomId?: string;
  roomName?: string;
  iconIndex?: string | number;
  iconUrl?: string;
  desc?: string;
  /** The variant of some kinds, such as curtains. */
  openId?: string;
  supportLocal?: boolean;
  /** With `wirelessTag` 1 and `lastTag` 0 it opens in the wireless screens. */
  wirelessTag?: number;
  lastTag?: number;
  instanceType?: string | number;
  wirelessNetId?: string;
  parentId?: string;
  appDeviceTypeId?: string;
  /** Devices of the category "gateway" also have `gwConnectStatus` and `gatewayRole`: 1 the main one, 2 one under it. */
  wirelessCategoryId?: string;
  gwConnectStatus?: boolean | null;
  gatewayRole?: number;
  forbidVoice?: boolean;
  /** It never counts as running. */
  forbidStatStatus?: boolean;
  hideStatus?: boolean;
  demo?: boolean;

  /** A partner's downloaded panel serves it. */
  fromOpenPanel?: boolean;
  openPanelId?: string;
  openDeviceId?: string;
  rnBundleAndroidUrl?: string;
  rnBundleIosUrl?: string;
  openPanelRuleUnits?: { ruleJson?: string }[];
  /** JSON text with the order of a wireless panel's keys. */
  panelMap?: string;

  funList?: FunEntry[];
  /** By function key: value to the name shown. */
  mapFunValShowNames?: Record<string, Record<string, string>>;
  properties?: Record<string, string>;
};

/** A scene as lists send it. */
export type SceneRecord = {
  uuid: string;
  name?: string;
  desc?: string;
  iconIndex?: string;
  iconUrl?: string;
  roomId?: string;
  /** A `SceneTypeEnum`. */
  sceneType?: number;
  /** The members of a group. */
  childIdList?: string[];
  /** The result of its last run. */
  status?: number;
  /** 1 while it is enabled. */
  sceneStatus?: number;
  /** 0 while a loop is not running. */
  loopSceneStatus?: number;
  /** 3 once its gateway has it. */
  logicDistributedSyncStatus?: number;
  /** It is run by a tap, not by its triggers. */
  canClick?: boolean;
  canEdit?: boolean;
  canControl?: boolean;
  forbidVoice?: boolean;
  hideStatus?: number;
  /** Opened after it was triggered. */
  jumpUrl?: string;
};

/** A room as lists of rooms send it. */
export type RoomRecord = {
  uuid: string;
  name: string;
  desc?: string;
  /** Its floor. */
  parentId?: string;
  /** A built-in background. An own picture goes before it. */
  bgIndex?: string;
  bgUrl?: string;
  smallBgUrl?: string;
  fav?: boolean;
  showSetting?: boolean;
};

export type FloorRecord = { uuid: string; name: string; rooms: RoomRecord[] };

/** The floors of a home in order, each with its rooms. */
export type LayerRoomList = FloorRecord[];

export type CategoryRecord = {
  uuid: string;
  name: string;
  desc?: string;
  iconIndex?: string;
  bgIndex?: string;
  bgUrl?: string;
  smallBgUrl?: string;
  fav?: boolean;
  lstBtn?: { btnId: string; btnName: string; btnParams?: unknown }[];
};

/** Function key to value. */
export type FunValues = ByFun<string>;

/** One page of a long list, and how many entries all pages have. Without a total there are no more. */
export type Page<Entry> = { list: Entry[]; total?: number };
