import { bit, json, setting } from '#/core/storage/setting';

// Preset buttons of lights. Two keys have no "_" before the id: stored presets rely on it.

export const {
  get: getLightQuickOperateColorBtn,
  set: setLightQuickOperateColorBtn,
  use: useLightQuickOperateColorBtn,
} = setting((deviceId: string, index: number) => `light_quick_op_btn_color${deviceId}_${index}`, json<Record<string, unknown>>({}));
export const {
  get: getLightQuickOperateTempGridMode,
  set: setLightQuickOperateTempGridMode,
  use: useLightQuickOperateTempGridMode,
} = setting((deviceId: string) => `light_quick_op_btn_temp_grid_mode_${deviceId}`, bit());
export const {
  get: getLightQuickOperateTempBtn,
  set: setLightQuickOperateTempBtn,
  use: useLightQuickOperateTempBtn,
} = setting((deviceId: string, index: number) => `light_quick_op_btn_temp${deviceId}_${index}`, json<Record<string, unknown>>({}));
export const { get: getLightQuickOperateBtn, use: useLightQuickOperateBtn } = setting(
  (deviceId: string, index: number) => `light_quick_op_btn_${deviceId}_${index}`,
  json<Record<string, unknown>>({}),
);
export const {
  get: getLightQuickShowBtn,
  set: setLightQuickShowBtn,
  use: useLightQuickShowBtn,
} = setting((ownerId: string) => `showArrRgb_${ownerId}`, json<unknown[]>([]));
