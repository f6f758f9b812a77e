// The value of a wake phrase: its `text`, and in `process` what runs after a yes. Other members pass through.
import type { SceneResultItem, SceneTarget } from '#/service/ai.types';
import { ResultTypeEnum } from '../editor/form/enums';
import { newAction, runsScene } from '../editor/form/newItems';
import { fieldsOf, textOf } from '../value/request';

const membersOf = (value: unknown) => fieldsOf(JSON.stringify(value));
const entriesOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export function awakeAction(resultType: number, target: SceneTarget): SceneResultItem {
  const ofScene = resultType === ResultTypeEnum.Scene && { ...runsScene(), forbidSelect: true };
  return { ...newAction(resultType, target, 0), forbidDelay: true, forbidCopy: true, ...ofScene };
}

/** Every entry, also of a device or scene that the app doesn't know. Each is named by its id. */
export function readActions(val: string | undefined) {
  const { triggerDevices, triggerScenes } = membersOf(fieldsOf(val).process);
  const controls = Object.entries(membersOf(triggerDevices)).flatMap(([uuid, entries]) =>
    entriesOf(entries).map((entry): SceneResultItem => {
      const { epTag, epVal, tagName, valName, funShowType } = membersOf(entry);
      return {
        ...awakeAction(ResultTypeEnum.Device, { uuid, name: uuid }),
        funNo: textOf(epTag),
        funVal: textOf(epVal),
        funNoName: textOf(tagName),
        funValName: textOf(valName),
        funShowType: funShowType === undefined ? undefined : textOf(funShowType),
      };
    }),
  );
  const scenes = entriesOf(triggerScenes).map((id) => awakeAction(ResultTypeEnum.Scene, { uuid: textOf(id), name: textOf(id) }));
  return [...controls, ...scenes];
}

export function writeValue(val: string | undefined, text: string, actions: readonly SceneResultItem[]) {
  const stored = fieldsOf(val);
  const process = membersOf(stored.process);
  const controls = new Map<string, object[]>();
  const triggerScenes: string[] = [];
  for (const { resultType, resultId, funNo, funVal, funShowType, funNoName, funValName } of actions) {
    const control = { epTag: funNo, epVal: funVal, funShowType, tagName: funNoName, valName: funValName };
    if (resultType === ResultTypeEnum.Scene) triggerScenes.push(resultId);
    else controls.set(resultId, [...(controls.get(resultId) ?? []), control]);
  }
  const triggerDevices = Object.fromEntries(controls);
  return JSON.stringify({ ...stored, text, process: { ...process, respType: process.respType || 1, triggerDevices, triggerScenes } });
}
