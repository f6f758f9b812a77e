/** A device that a wall panel's key drives. Unbinding names its `uuid` and the four fields of its kind. */
export type PanelBinding = {
  uuid: string;
  name?: string;
  bindType?: number;
  bindKey?: string;
  triggerFunNo?: string;
  actionFunNo?: string;
  /** Above 0 it runs on the gateway, once the status is 3. */
  logicDistributedTag?: number;
  logicDistributedSyncStatus?: number;
};

/** One key of a wall panel. A knob has a single record with all its bindings. */
export type PanelKeyRecord = {
  /** The key's own device id. */
  uuid: string;
  deviceName?: string;
  pageType?: string;
  /** With `bindKey`, the only kind of binding that the key takes, where the panel fixes one. */
  bindType?: number;
  bindKey?: string;
  /** It also takes bindings that run on the gateway. */
  supportDistribute?: boolean;
  bindDevices?: PanelBinding[];
};

/** Which function of each bound device a knob's ways of turning drive. It is saved back with every field that it came with. */
export type RotateBindForm = {
  deviceId?: string;
  list?: {
    uuid: string;
    name?: string;
    funList?: { rotateFunNo?: string; rotateFunName?: string; actionFunName?: string; actionFunNos?: string }[];
  }[];
  /** The choices: display name to function keys. */
  mapRotateSel?: Record<string, string>;
};

/** A shortcut on the page of a player or a remote. */
export type SelfButton = {
  btnKey: string;
  btnVal: string;
  btnName: string;
  iconIndex?: string;
  btnType?: number;
  /** Other apps tell the buttons apart by it, and show this name. */
  uuid?: string;
  name?: string;
};

/** A partner's panel, as its QR code names it. */
export type OpenPanel = { panelId: string; panelName: string };

export type OpenPanelVersion = {
  rnBundleUrlAndroid?: string;
  rnBundleUrlIos?: string;
  /** Of each script, in hexadecimal. A script without one is never run. */
  sha256Android?: string;
  sha256Ios?: string;
  openPanelRuleUnits?: { ruleJson?: string }[];
};
