import { emitMsg, wakeFollowers } from '../bus';
import { getHomeId, onHomeSwitch } from '../session';
import { coalesced } from './saving';
import type { Keyed, Shelf } from './shelves';

type Options<T> = {
  shelf: Shelf<T>;
  /** Where a merged record goes that wasn't there. */
  newAt: 'front' | 'end';
  recordKey: 'device_refresh_' | 'scene_refresh_';
  listKey: 'devices_refresh' | 'scene_refresh';
  /** What the list's event says when it is about one record. */
  about?: (id: string) => { deviceId: string };
};

type Part<T> = Keyed & Partial<T>;

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** The current home's records of one kind, by id and in order. A change replaces a record and the list; neither is ever altered. */
export function createHomeStore<T extends Keyed>({ shelf, newAt, recordKey, listKey, about }: Options<T>) {
  let records = new Map<string, T>();
  let list: readonly T[] | undefined;
  /** The home whose whole list is in memory. Anything less is never saved. */
  let wholeOf: string | undefined;
  let triedFor: string | undefined;
  /** While a download is under way: the fields merged since it began, or `null` for a removal. */
  let meanwhile: Map<string, Part<T> | null> | undefined;

  const getList = () => (list ??= [...records.values()]);
  const write = () => wholeOf !== undefined && shelf.write(wholeOf, getList());
  const saving = coalesced(write, 250);

  function changed(id: string) {
    list = undefined;
    wakeFollowers(`${recordKey}${id}`);
    wakeFollowers(listKey);
  }

  /** Brings the stored list in, once a home, and says whether the whole list is there. What is in memory wins. */
  function load() {
    const homeId = getHomeId();
    if (!homeId) return false;
    if (triedFor === homeId) return wholeOf === homeId;
    triedFor = homeId;
    const stored = shelf.read(homeId);
    if (!stored) return false;
    records = new Map([...stored.map((record) => [record.uuid, record] as const), ...records]);
    wholeOf = homeId;
    for (const { uuid } of stored) changed(uuid);
    return true;
  }

  /** Tells that the list has changed, and saves it soon. */
  function save(id?: string) {
    emitMsg(listKey, (id && about?.(id)) || {});
    if (load()) saving.soon();
  }

  /** The given fields over the known ones. It posts and saves nothing. */
  function merge(part: Part<T>) {
    const uuid = String(part.uuid);
    const old = records.get(uuid);
    const given = Object.fromEntries(Object.entries(part).filter(([, value]) => value !== undefined));
    const next = { ...old, ...given, uuid } as T;
    meanwhile?.set(uuid, { ...meanwhile.get(uuid), ...given, uuid } as Part<T>);
    if (isSame(old, next)) return;
    if (old || newAt === 'end') records.set(uuid, next);
    else records = new Map([[uuid, next], ...records]);
    changed(uuid);
  }

  function remove(id: string) {
    meanwhile?.set(id, null);
    if (!records.delete(id)) return false;
    changed(id);
    save(id);
    return true;
  }

  /** Call it before asking for the whole list. What happens until the answer is newer than the answer, and a later download ends this one. */
  function beginDownload() {
    const changes = (meanwhile = new Map<string, Part<T> | null>());
    return {
      isCurrent: () => meanwhile === changes,
      /** Each record replaces its own whole. `dropOthers` removes the unlisted ones. Says whether the list is stored. */
      finish(downloaded: readonly T[], { dropOthers = false, whole = true }) {
        meanwhile = undefined;
        const unlisted = new Set(dropOthers && whole ? records.keys() : []);
        for (const record of downloaded) {
          if (!record?.uuid) continue;
          const uuid = String(record.uuid);
          const next = { ...record, ...changes.get(uuid), uuid };
          unlisted.delete(uuid);
          if (changes.get(uuid) === null || (records.has(uuid) && isSame(records.get(uuid), next))) continue;
          records.set(uuid, next);
          changed(uuid);
          emitMsg(`${recordKey}${uuid}`);
        }
        for (const id of unlisted) if (!changes.has(id) && records.delete(id)) changed(id);
        if (whole) wholeOf = triedFor = getHomeId();
        emitMsg(listKey, {});
        return write();
      },
    };
  }

  onHomeSwitch(() => {
    saving.flush();
    const gone = [...records.keys()];
    records = new Map();
    wholeOf = triedFor = meanwhile = undefined;
    for (const id of gone) changed(id);
    load();
  });

  return { get: (id: string | number | undefined) => records.get(String(id)), getList, load, merge, remove, save, beginDownload };
}
