import { json, setting, text } from '#/core/storage/setting';
import type { OverlayFunctionValues } from '#/device/appliance/dishwasherTables';

// What was last chosen at a dishwasher.

/** Nobody has chosen yet: the machine knows this programme, and no tile shows it. */
export const selectedMode = setting((deviceId: string) => `currentSelectedMode_${deviceId}`, text('disinfect_and_wash'));

/** The programmes that were chosen lately. Earlier versions stored them whole; only `val` counts. */
export const recentProgrammes = setting((deviceId: string) => `dishWasherList_${deviceId}`, json<{ val?: string }[]>([]));

export const overlayFunction = setting((deviceId: string) => `overlayFunction_${deviceId}`, json<OverlayFunctionValues>({}));
