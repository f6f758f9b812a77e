import type { DeviceRecord } from '#/service/records';
import type { Topic } from '#/service/row';
import type { HomePart } from '../home/loadFailure';
import type { BLEConnect, BLEMsg, BLEScanResult } from '../native/bluetooth';

export type Nothing = undefined | Record<string, never>;

/** See `changes.ts`. */
type Changes = { [T in Topic as `${T}_changed`]: Nothing };

/**
 * The events of the core and the app's frame, with their payloads. An area adds its own in its `events.ts`.
 * An event about one object ends in its id.
 */
export interface BusEvents extends Changes {
  token_refresh: Nothing;
  istest_refresh: Nothing;
  /** Another home has become the current one. */
  home_change: { homeId: string };
  /** The user has lost this home, which was the current one. What was opened in it closes. */
  home_del: string;
  theme_changed: Nothing;
  /** The user has asked again for a part of the app whose code didn't come. */
  code_retried: Nothing;
  layers_changed: Nothing;
  [key: `setting_${string}`]: Nothing;

  devices_refresh: { deviceId?: string } | undefined;
  [key: `device_refresh_${string}`]: Nothing;
  /** `takenBack`: a value that was shown before the home had reported it is shown no longer. The device itself has reported nothing new. */
  [key: `device_fun_val_refresh_${string}`]: { takenBack?: true } | undefined;
  /** What a device has pushed, also when it repeats a stored value. */
  [key: `device_report_${string}`]: Record<string, unknown>;
  device_fun_vals_refresh: { deviceId?: string };
  /** The home has refused a control, and a toast has said so. */
  control_refused: Nothing;
  [key: `chosen_${string}`]: Nothing;
  scene_refresh: Nothing;
  [key: `scene_refresh_${string}`]: Nothing;
  roomList_refresh: Nothing;
  main_page_refresh: Nothing;
  /** This part of the home has to be requested again. */
  home_load_failed: HomePart;
  ws_reg_change: Nothing;
  cloud_connection_change: Nothing;
  cut_off_change: Nothing;
  /** No pushes come, so the service is asked how the home is. */
  home_polled: Nothing;
  /** The phone gets the home's pushes from now on. */
  cloud_registered: Nothing;
  /** It gets them again after a gap, in which anything may have changed. */
  pushes_missed: Nothing;

  deviceFunChange: { deviceId: string; funs: Record<string, unknown> };
  device_modify: { deviceId: string; deviceInfo?: DeviceRecord };
  refresh_weather: Nothing;
  refresh_banners: Nothing;
  http_local_cb: { id: string };
  /** `type` 1: the device has new messages about planned controls. Any other: its AI mode has changed. */
  device_recomm_notify: { deviceId?: string; type?: number };
  open_panel_json_notify: unknown;
  systemNotice: object;
  wifi_device_search_result: object;

  /** The items of the page that the list of that name has just loaded. */
  [key: `getData_${string}`]: unknown[];

  /** Another route has come to the top. The parameters are its public ones. */
  screen_shown: { name: string; params: Record<string, string | number> };

  /** Emitted by `jumpScreen` for the main window's router. */
  open_link: { link: string; keepHome: boolean };

  /** A search has found this device's player, and `sonosMap` has its address. */
  sonos_found: { deviceId: string };
  net_info_changed: Nothing;
  BLEScanResult: BLEScanResult;
  BLEConnect: BLEConnect;
  BLEMsg: BLEMsg;
}

export type BusEventKey = keyof BusEvents;
