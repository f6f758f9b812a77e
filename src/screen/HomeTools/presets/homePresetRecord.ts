import { defaultPreset, HOME_PRESETS, homePresets, normalisePreset, presetRanges, SLOTS, type LightPreset } from '#/device/lightPreset';
import type { TextKey } from '#/locales/text';
import type { HomeConfig } from '#/service/home';

type Translate = (key: TextKey) => string;

/** The home's presets, repaired. The usual six when it has none. */
export function shownPresets(configs: readonly HomeConfig[] | undefined, t: Translate) {
  const stored = homePresets(configs);
  return (stored.length ? stored : SLOTS.map(() => null)).map((preset, slot) =>
    normalisePreset(preset, defaultPreset(slot, t), presetRanges()),
  );
}

/** The record that stores one changed preset among the others. It replaces the home's own, or else is a new one. */
export function recordWith(configs: readonly HomeConfig[], slot: number, changed: LightPreset, homeId: string, t: Translate): HomeConfig {
  const presets = shownPresets(configs, t);
  presets[slot] = normalisePreset(changed, defaultPreset(slot, t), presetRanges());
  const stored = presets.map(({ temp, bright, btnName, type, hasBright }) => ({ temp, bright, btnName, type, hasBright }));
  const old = configs.find(({ type }) => type === HOME_PRESETS);
  return {
    id: old?.id ?? '',
    homeId: old?.homeId || homeId,
    memberId: old?.memberId,
    type: HOME_PRESETS,
    deviceConfig: JSON.stringify(stored),
  };
}
