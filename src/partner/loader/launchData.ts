/** The properties that a panel is started with. `headers` contains the login token: never log it. */
export type LaunchData = {
  deviceId: string;
  /** The app's request headers, as JSON text. */
  headers: string;
  openPanelRuleUnitsJson?: string;
} & (
  | { isPreview?: false; deviceName?: string; isDark: boolean; platform: 0 }
  | { isPreview: true; panelId: string; panelName: string; theme: 'light' | 'dark' | 'system' }
);
