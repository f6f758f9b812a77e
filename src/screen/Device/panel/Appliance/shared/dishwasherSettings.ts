import { json, setting, text } from '#/core/storage/setting';
import type { OverlayFunctionValues } from '#/device/appliance/dishwasherTables';

// What was last chosen at a dishwasher.

/** No tile shows the default programme, so that none looks chosen before the user has chosen. */
export const { set: setSelectedMode, use: useSelectedMode } = setting(
  (deviceId: string) => `currentSelectedMode_${deviceId}`,
  text('disinfect_and_wash'),
);

/** The programmes that were chosen lately. Earlier versions stored them whole; only `val` counts. */
export const { set: setRecentProgrammes, use: useRecentProgrammes } = setting(
  (deviceId: string) => `dishWasherList_${deviceId}`,
  json<{ val?: string }[]>([]),
);

export const { set: setOverlayFunction, use: useOverlayFunction } = setting(
  (deviceId: string) => `overlayFunction_${deviceId}`,
  json<OverlayFunctionValues>({}),
);
