import type { SceneConditionItem, SceneForm, SceneLocationItem, SceneResultItem, SceneSubState, SceneTimeItem } from '#/service/ai.types';

/** Every item of a form has a `randomId` that is unique in its list, and is found by it. */
export type Keyed = { uuid?: string; randomId?: number | string };

export type Items = {
  triggerList: SceneConditionItem;
  statusList: SceneConditionItem;
  timeList: SceneTimeItem;
  resultList: SceneResultItem;
  locationList: SceneLocationItem;
};

// It starts at the time, so that it never meets a key that an earlier session saved with a scene.
let lastKey = Date.now();

export const withNewKey = <Item extends Keyed>(item: Item): Item => ({ ...item, randomId: ++lastKey });

/** The operations on one list of items. `change` replaces the list; untouched items keep their identity, so their rows don't render. */
export function itemList<Item extends Keyed>(change: (next: (items: Item[]) => Item[]) => void) {
  return {
    /** `build` is given the position of the first new item. */
    add: (build: (position: number) => Item[]) => change((items) => [...items, ...build(items.length).map(withNewKey)]),
    /** Does nothing if the item has been deleted meanwhile. */
    update: ({ randomId }: Keyed, fields: Partial<Item>) =>
      change((items) => items.map((item) => (item.randomId === randomId ? { ...item, ...fields } : item))),
    copy: (item: Item) => change((items) => [...items, withNewKey({ ...item, uuid: '' })]),
    remove: ({ randomId }: Keyed) => change((items) => items.filter((item) => item.randomId !== randomId)),
    move: (from: number, to: number) =>
      change((items) => {
        const others = items.filter((_, index) => index !== from);
        const at = Math.max(0, to);
        return [...others.slice(0, at), ...items.slice(from, from + 1), ...others.slice(at)];
      }),
  };
}

export type ItemList<Item extends Keyed> = ReturnType<typeof itemList<Item>>;

/** The position of a sub-state, or undefined for the scene itself. */
export type Target = number | undefined;

/** The form being edited. It lives outside React, so that pickers and late responses always work on the current one. */
export function createFormStore(start: SceneForm) {
  let form = start;
  const subscribers = new Set<() => void>();

  function set(fields: Partial<SceneForm>) {
    form = { ...form, ...fields };
    for (const notify of subscribers) notify();
  }

  function setIn(target: Target, fields: Partial<SceneSubState>) {
    if (target === undefined) set(fields);
    else set({ children: form.children.map((state, index) => (index === target ? { ...state, ...fields } : state)) });
  }

  return {
    get: () => form,
    set,
    setIn,
    subscribe: (notify: () => void) => {
      subscribers.add(notify);
      return () => void subscribers.delete(notify);
    },
    list: <Name extends keyof Items>(name: Name, target?: Target) =>
      itemList<Items[Name]>((next) => {
        const owner: { [Each in keyof Items]?: Items[Each][] } | undefined = target === undefined ? form : form.children[target];
        setIn(target, { [name]: next(owner?.[name] ?? []) });
      }),
  };
}

export type FormStore = ReturnType<typeof createFormStore>;
