// A light's presets lie on this phone. The home keeps one list for all its members, which a light can import.
import { ServiceApi } from '#/core/request/ServiceApi';
import { defaultPreset, homePresets, normalisePreset, presetRanges, SLOTS, storedPreset, type LightPreset } from '#/device/lightPreset';
import { textNow, useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import {
  getLightQuickOperateBtn,
  getLightQuickOperateTempBtn,
  setLightQuickOperateTempBtn,
  setLightQuickOperateTempGridMode,
  useLightQuickOperateBtn,
  useLightQuickOperateTempBtn,
} from '../shared/settings';

export function usePreset(light: DeviceRecord, slot: number) {
  const id = light.uuid;
  const stored = storedPreset('temp', useLightQuickOperateTempBtn(id, slot), useLightQuickOperateBtn(id, slot));
  return normalisePreset(stored, defaultPreset(slot, useText()), presetRanges(light));
}

export function getPresets(light: DeviceRecord) {
  const id = light.uuid;
  return SLOTS.map((slot) => {
    const stored = storedPreset('temp', getLightQuickOperateTempBtn(id, slot), getLightQuickOperateBtn(id, slot));
    return normalisePreset(stored, defaultPreset(slot, textNow), presetRanges(light));
  });
}

export function savePreset(deviceIds: readonly string[], slot: number, preset: LightPreset) {
  for (const id of deviceIds) setLightQuickOperateTempBtn(id, slot, preset);
}

export function savePresets(deviceIds: readonly string[], presets: readonly LightPreset[], grid: boolean) {
  presets.forEach((preset, slot) => savePreset(deviceIds, slot, preset));
  for (const id of deviceIds) setLightQuickOperateTempGridMode(id, grid);
}

/** A home that never saved any has the usual six. Rejects, with nothing written, when they can't be read. */
export async function importHomePresets(light: DeviceRecord) {
  const presets = homePresets(await ServiceApi.getHomeConfig({}, { loading: true }));
  for (const slot of SLOTS)
    savePreset([light.uuid], slot, normalisePreset(presets[slot], defaultPreset(slot, textNow), presetRanges(light)));
}
