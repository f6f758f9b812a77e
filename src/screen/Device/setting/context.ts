import { createContext, use } from 'react';
import type { DeviceConfigInfo } from '#/service/device';
import type { DeviceRecord } from '#/service/records';

type Settings = {
  device: DeviceRecord;
  /** Missing until the service has answered. */
  configInfo?: DeviceConfigInfo;
  /** Loads `configInfo` again. */
  refresh: () => void;
};

export const SettingsContext = createContext<Settings>({ device: { uuid: '' }, refresh: () => {} });

/** What the settings screen knows. A section takes no properties: `const { device } = useSettings()`. */
export const useSettings = () => use(SettingsContext);
