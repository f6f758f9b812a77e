import type { StateLook } from './runProcedure';

const failed = { ends: 'badly', picture: 'wireless/error_wrap' } as const;
export const done = { ends: 'well', picture: 'wireless/success_wrap', button: '配置成功' } as const;

/** The way from the link to a gateway's module until the gateway is online over Wi-Fi. */
export const gatewayRadioStates = {
  Connecting: { text: 'gw_connecting' },
  Connected: { text: 'gw_connected' },
  ConnectError: { text: 'gw_connect_failed', ends: 'badly' },
  PassCodeSucc: { text: 'gw_get_net_info_success' },
  PassCodeError: { text: 'gw_get_net_info_failed', ends: 'badly' },
  ConfigWifiSucc: { text: 'dsm_wifi_config_success' },
  ConfigWifiError: { text: 'dsm_wifi_config_failed', ends: 'badly' },
} satisfies Record<string, StateLook>;

/** The way to a device that only takes the Wi-Fi's name and password. */
export const wifiStates = {
  Connecting: { text: 'dsm_ble_connecting' },
  Connected: { text: 'dsm_ble_connected' },
  ConnectError: { text: 'dsm_ble_connect_failed', ...failed },
  ConfigWifiSucc: { text: 'dsm_wifi_config_success', ...done },
  ConfigWifiError: { text: 'dsm_wifi_config_failed', ...failed },
} satisfies Record<string, StateLook>;

export const keyStates = {
  ConfigBleSucc: { text: 'dsm_ble_key_success', ...done },
  ConfigBleError: { text: 'dsm_ble_key_failed', ...failed },
} satisfies Record<string, StateLook>;
