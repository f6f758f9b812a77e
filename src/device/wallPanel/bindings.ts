// The kinds of binding that a wall panel's keys take, and what a save has to send.
import type { TextKey } from '#/locales/text';
import type { PanelBinding } from '#/service/panel.types';

export const PanelBindType = { lighting: 1, climate: 2, incDec: 3, curtain: 4, knob: 6 } as const;

/** The `logicDistributedSyncStatus` of a rule that has reached the gateway. */
const SYNCED = 3;

export type BindKind = Pick<PanelBinding, 'bindType' | 'bindKey' | 'triggerFunNo' | 'actionFunNo'>;
export type NamedKind = { title: TextKey; kind: BindKind };

/** The four fields alone, with missing ones empty. */
export const kindFields = ({ bindType, bindKey, triggerFunNo, actionFunNo }: BindKind) => ({
  bindType: bindType || 0,
  bindKey: bindKey ?? '',
  triggerFunNo: triggerFunNo ?? '',
  actionFunNo: actionFunNo ?? '',
});

export const kindText = (kind: BindKind) => Object.values(kindFields(kind)).join(' ');

/** The bindings of one kind. A save of that kind replaces exactly these. */
export const ofKind = <Binding extends BindKind>(bindings: readonly Binding[] = [], kind: BindKind) =>
  bindings.filter((binding) => kindText(binding) === kindText(kind));

export const lighting: NamedKind = { title: 'lighting', kind: { bindType: PanelBindType.lighting } };

export const switchKinds: readonly NamedKind[] = [
  lighting,
  { title: 'combined_curtain_open', kind: { bindType: PanelBindType.curtain, bindKey: 'open' } },
  { title: 'combined_curtain_close', kind: { bindType: PanelBindType.curtain, bindKey: 'close' } },
];

export type KnobTrigger = 'rotate' | 'rotate_status' | 'pressrotate';

const actionTitles = { bright: 'brightness', temp: 'color_temp', vol: 'vol', position: 'position1' } as const;
type KnobAction = keyof typeof actionTitles;

/** A device follows the start and the end of a turn, or moves through its range with the other triggers. */
export function knobKinds(triggerFunNo: KnobTrigger, actions: readonly KnobAction[]): NamedKind[] {
  const follows = triggerFunNo === 'rotate_status';
  return actions.map((actionFunNo) => ({
    title: follows && actionFunNo === 'position' ? 'curtain' : actionTitles[actionFunNo],
    kind: { bindType: PanelBindType.knob, bindKey: follows ? 'follow' : 'range', triggerFunNo, actionFunNo },
  }));
}

export const followKinds = knobKinds('rotate_status', ['bright', 'temp', 'position']);

export const turnedBy = (bindings: readonly PanelBinding[] = [], ...triggers: KnobTrigger[]) =>
  bindings.filter(({ bindType, triggerFunNo }) => bindType === PanelBindType.knob && triggers.some((each) => each === triggerFunNo));

/** By type and key, and for a knob also by action. */
const labels: Partial<Record<string, TextKey>> = {
  '3 inc': '自增',
  '3 dec': '自减',
  '4 open': 'separate',
  '4 close': 'close1',
  '6 range temp': 'color_temp',
  '6 range vol': 'vol',
  '6 range bright': 'brightness',
  '6 follow temp': 'knob_follow_color_temp',
  '6 follow bright': 'knob_follow_brightness',
  '6 follow position': '旋启旋停',
};

/** The text that tells a binding's kind. Follow bindings need none where they have a section of their own. */
export function labelOf({ bindType, bindKey, actionFunNo }: BindKind, namesFollow: boolean) {
  if (bindKey === 'follow' && !namesFollow) return undefined;
  return labels[`${bindType} ${bindKey}`] ?? labels[`${bindType} ${bindKey} ${actionFunNo}`];
}

export const isLocal = ({ logicDistributedTag }: PanelBinding) => (logicDistributedTag ?? 0) > 0;

export const isSyncing = (binding: PanelBinding) => isLocal(binding) && binding.logicDistributedSyncStatus !== SYNCED;
