import type { DeviceRecord } from './records';

/** A device that a wall panel's key drives. Unbinding names its `uuid` and the four fields of its kind. */
export type PanelBinding = {
  uuid: string;
  name?: string;
  bindType: number;
  bindKey?: string;
  triggerFunNo?: string;
  actionFunNo?: string;
  /** Above 0 it runs on the gateway, once the status is 3. */
  logicDistributedTag?: number;
  logicDistributedSyncStatus?: number;
};

export type PanelKeyRecord = DeviceRecord & { bindDevices?: PanelBinding[] };

/** A shortcut on the page of a player or a remote. */
export type SelfButton = { btnKey: string; btnVal: string; btnName: string; iconIndex?: string; btnType?: number };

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
