type Nothing = undefined | Record<string, never>;

/** Every event of the bus with its payload. An event about one object ends in its id. */
export type BusEvents = {
  token_refresh: Nothing;
  istest_refresh: Nothing;
  /** With `homeId` when another home became the current one, without when the current one's content changed. */
  home_change: { homeId?: string } | undefined;
  home_del: string;
  language_changed: Nothing;
  theme_changed: Nothing;
  layers_changed: Nothing;
  [key: `setting_${string}`]: Nothing;

  devices_refresh: { deviceId?: string } | undefined;
  [key: `device_refresh_${string}`]: Nothing;
  [key: `device_fun_val_refresh_${string}`]: Nothing;
  device_fun_vals_refresh: { deviceId?: string };
  scene_refresh: Nothing;
  [key: `scene_refresh_${string}`]: Nothing;
  roomList_refresh: Nothing;
  main_page_refresh: Nothing;
  /** Something that the stores asked for was lost on the way. */
  home_load_failed: Nothing;
  ws_reg_change: Nothing;

  deviceFunChange: unknown;
  device_modify: { deviceId: string; innerDeviceId?: string; modifyType?: number | string; deviceInfo?: unknown };
  switched_off_refresh: Nothing;
  refresh_weather: Nothing;
  refresh_banners: Nothing;
  http_local_cb: { id: string };
  device_recomm_notify: unknown;
  open_panel_json_notify: unknown;
  room_detail_refresh: Nothing;
  category_detail_refresh: Nothing;
  'wireless-list-refresh': Nothing;
  systemNotice: object;
  wifi_device_search_result: object;

  home_fav_config_apply: Nothing;
  category_bg_change: Nothing;
  room_bg_change: Nothing;
  device_type_change: Nothing;
  akuvox_list_refresh: Nothing;
  fp2_refresh: Nothing;
  http_local_cb_false: { type: string | number };
  func_top: Nothing;
  current_mg_detail: { playDetail: unknown };

  refresh_back_local_sheet: Nothing;
  refresh_back_favsheetList: Nothing;
  refresh_yodar_sheetList: Nothing;
  refresh_smatek_favsheetList: Nothing;
  refresh_songListSelf: Nothing;
  /** The list of that name loads again from its first page. */
  [key: `refresh_${string}`]: Nothing;
  /** The items of the page that the list of that name has just loaded. */
  [key: `getData_${string}`]: unknown[];

  /** Another route has come to the top. The parameters are its public ones. */
  screen_shown: { name: string; params: Record<string, string | number> };

  /** A link to one of our screens is to be followed. */
  open_link: string;

  /** A search has found this device's player, and `sonosMap` has its address. */
  sonos_found: { deviceId: string };
  BLEScanResult: object;
  BLEConnect: object;
  BLEMsg: object;
};

export type BusEventKey = keyof BusEvents;
