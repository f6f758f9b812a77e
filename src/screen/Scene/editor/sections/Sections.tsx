import { useText } from '#/locales/text';
import type { SceneForm } from '#/service/ai.types';
import { clickAddItem, listTitles, type From } from '../form/addItems';
import { FromType, TimeType } from '../form/enums';
import type { FormStore } from '../form/lists';
import type { Opening } from '../form/load';
import { sceneKindOf } from '../form/sceneKinds';
import type { RowScene } from '../rows/SceneActionRow';
import { ActionRows, ConditionRows, LocationRows, TimeRows } from './itemLists';
import { CheckTypeSelector, SceneSection } from './SceneSection';
import { SceneSubStateCard } from './SceneSubStateCard';
import { GatewayCard, NameCard, SwitchesCard, TimingCards } from './settingCards';

const addLabels = {
  1: 'combined_add_trigger_condition',
  2: 'combined_add_additional_condition',
  3: 'combined_add_execute_action',
} as const;

type Props = { form: SceneForm; store: FormStore; scene: RowScene; opening: Opening };

/** The cards that the scene's kind calls for, from top to bottom. */
export function Sections({ form, store, scene, opening }: Props) {
  const t = useText();
  const kind = sceneKindOf(form.sceneType);
  const add = (fromType: From, target?: number) => clickAddItem(store, opening, fromType, target);
  const section = (fromType: From) => ({ title: t(listTitles[fromType]), addLabel: t(addLabels[fromType]), onAdd: () => add(fromType) });
  return (
    <>
      {kind.named ? <NameCard form={form} set={store.set} /> : null}
      {kind.gateway ? <GatewayCard form={form} set={store.set} /> : null}
      {kind.triggers ? (
        <SceneSection {...section(FromType.Trigger)} addsBelow={kind.subStates}>
          <ConditionRows items={form.triggerList} store={store} scene={scene} fromType={FromType.Trigger} />
          {kind.schedules ? <TimeRows items={form.timeList} store={store} valType={TimeType.Schedule} /> : null}
          <LocationRows items={form.locationList} store={store} />
        </SceneSection>
      ) : null}
      {kind.conditions ? (
        <SceneSection
          {...section(FromType.Condition)}
          selector={<CheckTypeSelector value={form.statusCheckType} onChange={(statusCheckType) => store.set({ statusCheckType })} />}
        >
          <ConditionRows items={form.statusList} store={store} scene={scene} fromType={FromType.Condition} />
          <TimeRows items={form.timeList} store={store} valType={TimeType.Period} />
        </SceneSection>
      ) : null}
      <TimingCards form={form} set={store.set} />
      {kind.actions ? (
        <SceneSection {...section(FromType.Action)}>
          <ActionRows items={form.resultList} store={store} scene={scene} />
        </SceneSection>
      ) : null}
      {kind.subStates
        ? form.children.map((state, index) => (
            <SceneSubStateCard key={index} state={state} index={index} store={store} scene={scene} onAdd={add} />
          ))
        : null}
      <SwitchesCard form={form} set={store.set} />
    </>
  );
}
