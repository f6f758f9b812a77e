import { textNow, type TextKey } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import type { GlyphName } from '#/common/display/AppIcon';
import { ConditionType, FromType, TimeType } from '../form/enums';
import type { PickedItem } from '../form/newItems';
import { sceneKindOf } from '../form/sceneKinds';
import { timeTitle } from '../time/texts';

type Params = ParamsOf<'ConditionTypeListScreen'>;

/** Answers for the type picker, which closes together with the picker that it opened. */
type Answer = (picked: PickedItem) => Promise<boolean>;

type Face = [title: TextKey, example: TextKey, icon: GlyphName];

type ItemKind = {
  /** The glyph's colour is `<id>Kind` of the editor's colours. */
  id: 'notice' | 'phone' | 'time' | 'weather' | 'skill' | 'device' | 'scene' | 'light' | 'capture';
  /** By `fromType`. A list without a face does not offer the kind. */
  faces: Partial<Record<number, Face>>;
  open: (params: Params, answer: Answer) => unknown;
};

const { Trigger, Condition, Action } = FromType;

function pickTargets(
  { structId, sceneType, fromType }: Params,
  answer: Answer,
  type: number,
  title: TextKey,
  hint: TextKey,
  own: Partial<ParamsOf<'AutoSceneConditionSelectScreen'>>,
) {
  const texts = { title: textNow(title), placeholderText: textNow(hint) };
  return askScreen(
    'AutoSceneConditionSelectScreen',
    { type, structId, sceneType, fromType, ...texts, ...own },
    { accepts: (targets) => answer({ kind: 'targets', type, targets }) },
  );
}

const weather: Face = ['weather_conditions', 'example_weather_condition', 'scene_weather'];

const itemKinds: ItemKind[] = [
  {
    id: 'notice',
    faces: { [Action]: ['send_notifications', 'example_send_Scene', 'scene_send_notification'] },
    open: (_, answer) => askScreen('SendMessageScreen', { item: {} }, { accepts: (item) => answer({ kind: 'notice', item }) }),
  },
  {
    id: 'phone',
    faces: { [Action]: ['make_phone_calls', 'example_phone_call', 'func_phone'] },
    open: (_, answer) => askScreen('CallMessageScreen', { item: {} }, { accepts: (item) => answer({ kind: 'phone', item }) }),
  },
  {
    id: 'time',
    faces: {
      [Trigger]: ['timed_schedule', 'example_timed_schedule', 'scene_timing_plan'],
      [Condition]: ['effective_time', 'example_effective_time', 'scene_timing_plan'],
    },
    open({ fromType }, answer) {
      const valType = fromType === Trigger ? TimeType.Schedule : TimeType.Period;
      const fields = { item: { valType }, title: textNow(timeTitle(valType)) };
      return askScreen('AutoSceneLimitTimeSelectScreen', fields, { accepts: (entry) => answer({ kind: 'time', entry }) });
    },
  },
  {
    id: 'weather',
    faces: { [Trigger]: weather, [Condition]: weather },
    open: ({ structId, sceneType, fromType }, answer) =>
      askScreen('WeatherConditionScreen', { structId, sceneType, fromType }, { accepts: (choice) => answer({ kind: 'weather', choice }) }),
  },
  {
    id: 'skill',
    faces: { [Action]: ['combined_execute_skill', 'example_skill_execute', 'scene_exec_skills'] },
    open: (params, answer) =>
      pickTargets(params, answer, ConditionType.Skill, 'combined_select_skill', 'combined_please_enter_skill_name', {
        notShowFilter: true,
      }),
  },
  {
    id: 'device',
    faces: {
      [Trigger]: ['combined_trigger_device', 'example_device_triggered', 'scene_trigger_device'],
      [Condition]: ['device_status', 'example_device_status', 'scene_device_status'],
      [Action]: ['combined_control_device', 'example_device_control', 'scene_control_device'],
    },
    open: (params, answer) =>
      pickTargets(params, answer, ConditionType.Device, 'select_device', 'enter_device_name', { netDeviceId: params.netDeviceId }),
  },
  {
    id: 'scene',
    faces: {
      [Trigger]: ['combined_trigger_scene', 'example_scene_triggered', 'scene_scene_status'],
      [Condition]: ['combined_scene_status', 'example_scene_running', 'scene_scene_status'],
      [Action]: ['combined_execute_scene', 'example_scene_home', 'scene_scene_status'],
    },
    open: (params, answer) =>
      pickTargets(params, answer, ConditionType.Scene, 'select_scene', 'enter_scene_name', { notShowCategory: true }),
  },
  {
    id: 'light',
    faces: { [Action]: ['light', 'example_light_select', 'list_block_light'] },
    open: ({ structId }, answer) =>
      askScreen('LightConditionScreen', { structId }, { accepts: (capture) => answer({ kind: 'capture', capture }) }),
  },
  {
    id: 'capture',
    faces: { [Action]: ['device_capture', 'quick_select_by_device_status', 'scene_catch'] },
    open: ({ structId }, answer) =>
      askScreen('DeviceSnapShotScreen', { structId }, { accepts: (capture) => answer({ kind: 'capture', capture }) }),
  },
];

/** What can be added to one list of a scene, in order. */
export function offeredKinds(fromType: number, sceneType: Params['sceneType'], showCall: boolean) {
  const { restricted, gateway } = sceneKindOf(sceneType);
  function isOffered(id: ItemKind['id']) {
    if (id === 'device') return true;
    if (id === 'scene') return !gateway;
    if (id === 'phone' && !showCall) return false;
    return !restricted;
  }
  return itemKinds.flatMap(({ id, faces: { [fromType]: face }, open }) => (face && isOffered(id) ? [{ id, face, open }] : []));
}
