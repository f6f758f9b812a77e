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
  openPanelRuleUnits?: unknown;
  panelMap?: Record<string, unknown>;

  funList?: FunEntry[];
  /** By function key: value to the name shown. */
  mapFunValShowNames?: Record<string, Record<string, string>>;
  properties?: Record<string, string>;
};
