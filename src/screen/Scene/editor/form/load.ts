import { checkParseInt, checkTrueOrFalse, withDefaults } from '#/core/format/check';
import type { ParamsOf } from '#/navigation/goTo';
import type { SceneForm, SceneSubState, SceneTimeItem } from '#/service/ai.types';
import { SceneTypeEnum } from '#/service/kinds';
import { RepeatType } from './enums';
import { withNewKey, type Keyed } from './lists';
import { newSubState } from './newItems';

/** The editor's parameters. A link brings all of them as text. */
export const readParams = (params: ParamsOf<'AddSceneScreen'>) => ({
  sceneId: String(params.sceneId ?? ''),
  sceneType: checkParseInt(params.sceneType) || undefined,
  tempId: params.tempId,
  structId: params.structId,
  clientClick: checkParseInt(params.clientClick) === 1 ? 1 : 0,
  fromRecommend: checkTrueOrFalse(params.fromRecommend),
  isCopy: checkTrueOrFalse(params.isCopy),
  deviceScene: checkTrueOrFalse(params.deviceScene),
  item: typeof params.item === 'object' ? params.item : undefined,
});

export type Opening = ReturnType<typeof readParams>;

const defaults = ({ sceneId, sceneType = SceneTypeEnum.Default }: Opening): SceneForm => ({
  sceneId,
  sceneType,
  sceneName: '',
  sceneDesc: '',
  iconIndex: 'leisuretime',
  structId: '',
  structName: '',
  notifyStatus: 0,
  clientClick: 0,
  statusCheckType: 1,
  sceneStatus: 1,
  triggerList: [],
  statusList: [],
  resultList: [],
  timeList: [],
  weatherList: [],
  locationList: [],
  sortable: false,
  loopCount: -1,
  intervalTime: 5000,
  holdTime: 10_000,
  tempId: '',
  canDel: false,
  showLocation: false,
  showWeather: false,
  children: [],
  supportI18n: true,
});

const keyed = <Item extends Keyed>(items: Item[]) =>
  items.map((item, index) =>
    item.uuid && items.findIndex(({ uuid }) => uuid === item.uuid) === index ? { ...item, randomId: item.uuid } : withNewKey(item),
  );

/** Rewrites both ends of each date of an annual entry. The form holds them as MM-DD, the service with a year in front. */
export const mapAnnualDates = (entry: SceneTimeItem, write: (date: string) => string): SceneTimeItem =>
  entry.repeatType === RepeatType.Annually && entry.assignDates
    ? {
        ...entry,
        assignDates: entry.assignDates.map((date) => ({
          ...date,
          timeStart: write(date.timeStart),
          timeEnd: write(date.timeEnd ?? ''),
        })),
      }
    : entry;

const listsOf = ({ statusList, timeList, resultList }: SceneSubState) => ({
  statusList: keyed(statusList),
  timeList: keyed(timeList).map((entry) => mapAnnualDates(entry, (date) => date.slice(5, 10))),
  resultList: keyed(resultList),
});

/** The form to edit: the service's record over the defaults, unknown fields included. Throws if a list is malformed. */
export function prepareForm(opening: Opening, response?: Partial<SceneForm>): SceneForm {
  const form = withDefaults(defaults(opening), response);
  const isNew = !opening.sceneId;
  // The key's binding goes back to the service as its opener gave it.
  const boundKey =
    isNew && form.sceneType === SceneTypeEnum.Special && opening.item ? [opening.item as SceneForm['triggerList'][number]] : [];
  return {
    ...form,
    ...listsOf(form),
    clientClick: isNew && !opening.fromRecommend ? opening.clientClick : form.clientClick,
    triggerList: keyed([...form.triggerList, ...boundKey]),
    locationList: keyed(form.locationList),
    children: form.children.map((given) => {
      const state = withDefaults(newSubState(), given);
      return { ...state, ...listsOf(state), showType: 0 };
    }),
  };
}

/** A new scene can be edited before the service's form arrives. What the user has set by then wins, and their items come last. */
export function mergeEdits(loaded: SceneForm, start: SceneForm, edited: SceneForm): SceneForm {
  const before: Record<string, unknown> = start;
  const response: Record<string, unknown> = loaded;
  const edits = Object.entries<unknown>(edited)
    .filter(([field, value]) => value !== before[field])
    .map(([field, value]) => {
      const theirs = response[field];
      return [field, Array.isArray(value) && Array.isArray(theirs) ? [...theirs, ...value] : value];
    });
  return { ...loaded, ...Object.fromEntries(edits) };
}
