// Which actions a list offers for its ticked units.
import type { UnitListKind } from '#/screen/Device/tile/DeviceUnit';
import { SceneTypeEnum } from '#/service/kinds';
import { UnitType, type MainPageUnit } from '#/service/main';

const ofScenes: UnitListKind[] = ['scene', 'scene_list'];
const ofRecords: UnitListKind[] = ['device', 'category', ...ofScenes];

type Rule = { kinds: UnitListKind[]; /** For one unit at a time. */ single?: true; /** Needs the right to edit each. */ edits?: true };

/** In the bar's order. */
const rules = [
  ['unfavour', { kinds: ['home'] }],
  ['favour', { kinds: ofRecords }],
  ['top', { kinds: ['home', ...ofRecords] }],
  ['copy', { kinds: ofScenes, single: true, edits: true }],
  ['edit', { kinds: ofScenes, single: true, edits: true }],
  ['hide', { kinds: ofRecords }],
  ['voice', { kinds: ofRecords, single: true }],
  ['delete', { kinds: ofScenes, edits: true }],
] as const satisfies [string, Rule][];

export type BatchAction = (typeof rules)[number][0];

export const isSceneList = (kind: UnitListKind | undefined) => ofScenes.some((each) => each === kind);

type List = { dataType?: UnitListKind; noToTop?: boolean; canSceneEdit?: boolean };

export function offeredActions({ dataType, noToTop, canSceneEdit }: List, ticked: readonly MainPageUnit[]): BatchAction[] {
  if (!dataType || ticked.length === 0) return [];
  const mayEdit = ticked.every(({ type, unit }) => type === UnitType.scene && (unit.canEdit ?? canSceneEdit));
  const holds = ({ kinds, single, edits }: Rule) => kinds.includes(dataType) && (!single || ticked.length === 1) && (!edits || mayEdit);
  return rules.flatMap(([name, rule]) => (holds(rule) && !(name === 'top' && noToTop) ? name : []));
}

export const isDeviceScene = ({ type, unit }: MainPageUnit) => type === UnitType.scene && unit.sceneType === SceneTypeEnum.DeviceScene;

export const isVoiceOff = (item: MainPageUnit | undefined) =>
  (item?.type === UnitType.device || item?.type === UnitType.scene) && !!item.unit.forbidVoice;
