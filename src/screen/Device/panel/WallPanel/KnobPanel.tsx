import { checkHasFun } from '#/device/funs';
import { followKinds, knobKinds, lighting, turnedBy, type KnobTrigger, type NamedKind } from '#/device/wallPanel/bindings';
import { useText, type TextKey } from '#/locales/text';
import type { PanelBinding, PanelKeyRecord } from '#/service/panel.types';
import { usePageDevice } from '../../page/context';
import { StagePicture } from '../kit/StagePicture';
import type { BindingGroup } from './BindingCard';
import { BindingList } from './BindingList';
import { usePanelBindings } from './usePanelBindings';

const turns: { trigger: KnobTrigger; title: TextKey; kinds: NamedKind[] }[] = [
  { trigger: 'rotate', title: 'rotate', kinds: knobKinds('rotate', ['bright', 'temp']) },
  { trigger: 'rotate_status', title: '旋启旋停', kinds: followKinds },
  { trigger: 'pressrotate', title: 'press_rotate', kinds: knobKinds('pressrotate', ['bright', 'temp']) },
];

/** A wired knob: a card for its click, and one for each way of turning that it has. */
export default function KnobPanel() {
  const t = useText();
  const device = usePageDevice();
  const { uuid } = device;
  const panel = usePanelBindings(uuid);

  const group = (title: TextKey, bindings: PanelBinding[], add: () => unknown): BindingGroup => ({
    title: t(title),
    bindings,
    unbind: (binding) => panel.unbind(uuid, binding),
    adds: [{ label: 'combined_add_bind', onPress: add }],
  });

  function groupsOf([knob]: PanelKeyRecord[]) {
    const all = knob?.bindDevices ?? [];
    const lights = all.filter(({ bindType }) => bindType === lighting.kind.bindType);
    const click = group('click', lights, () => panel.add(uuid, lighting.kind, { showCategory: true }));
    const turning = turns
      .filter(({ trigger }) => checkHasFun(device, trigger))
      .map(({ trigger, title, kinds }) => group(title, turnedBy(all, trigger), () => panel.addOneOf(uuid, kinds)));
    return checkHasFun(device, 'click') ? [click, ...turning] : turning;
  }

  return <BindingList face={<StagePicture name="panel/wall/akuvoxImg" width={440} />} panel={panel} groupsOf={groupsOf} />;
}
