import { emitMsg, wakeFollowers } from '../events/bus';
import { getHomeId, onHomeSwitch } from '../account/session';
import { createChangeLog } from './changeLog';
import { coalesced } from './saving';
import type { Keyed, ListStorage } from './listStorage';
import { CACHE_TIMESTAMP, nextTimestamp } from './values';

type Options<T> = {
  storage: ListStorage<T>;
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
export function createHomeStore<T extends Keyed>({ storage, newAt, recordKey, listKey, about }: Options<T>) {
  let records = new Map<string, T>();
  let list: readonly T[] | undefined;
  /** The home whose whole list is in memory. Anything less is never saved. */
  let wholeOf: string | undefined;
  let triedFor: string | undefined;
  const changes = createChangeLog();
  /** The moments at which the download under way and the last whole one began. */
  let downloading: number | undefined;
  let listAsOf = -Infinity;
  let lastRemoval = 0;

  const getList = () => (list ??= [...records.values()]);
  const write = () => wholeOf !== undefined && storage.write(wholeOf, getList());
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
    const stored = storage.read(homeId);
    if (!stored) return false;
    records = new Map([...stored.map((record) => [record.uuid, record] as const), ...records]);
    wholeOf = homeId;
    // The copy of a page may still hold what has been deleted since.
    listAsOf = Math.max(listAsOf, CACHE_TIMESTAMP + 1);
    for (const { uuid } of stored) changed(uuid);
    return true;
  }

  /** Tells that the list has changed, and saves it soon. */
  function save(id?: string) {
    emitMsg(listKey, (id && about?.(id)) || {});
    if (load()) saving.soon();
  }

  /** The given fields over the known ones, but for those that are newer than `asOf`. It posts and saves nothing. */
  function merge(part: Part<T>, asOf = nextTimestamp()) {
    const uuid = String(part.uuid);
    const old = records.get(uuid);
    const isOlderThanList = asOf < listAsOf;
    if (changes.removedSince(uuid, asOf) || (isOlderThanList && !old)) return;
    const given = { ...Object.fromEntries(Object.entries(part).filter(([, value]) => value !== undefined)), uuid };
    if (!isOlderThanList) changes.note(uuid, given, asOf);
    const next = (isOlderThanList ? { ...old, ...given, ...old } : { ...old, ...given, ...changes.since(uuid, asOf) }) as T;
    if (isSame(old, next)) return;
    if (old || newAt === 'end') records.set(uuid, next);
    else records = new Map([[uuid, next], ...records]);
    changed(uuid);
  }

  /** For a record that isn't there, but may be on its way with older fields. */
  const expectWith = (id: string, fields: Partial<T>) => changes.note(id, fields, nextTimestamp());

  function remove(id: string) {
    changes.noteRemoval(id, (lastRemoval = nextTimestamp()));
    if (!records.delete(id)) return false;
    changed(id);
    save(id);
    return true;
  }

  /** Call it before asking for the whole list. What happens until the answer is newer than the answer, and a later download ends this one. */
  function beginDownload() {
    const asOf = (downloading = nextTimestamp());
    return {
      isCurrent: () => downloading === asOf,
      /** A removal moves every later record up, and one of them into a page that has come already. */
      hasShifted: () => lastRemoval > asOf,
      /** Each record replaces its own whole. `dropOthers` removes the unlisted ones. Says whether the list is stored. */
      finish(downloaded: readonly T[], { dropOthers = false, whole = true }) {
        downloading = undefined;
        const unlisted = new Set(dropOthers && whole ? records.keys() : []);
        for (const record of downloaded) {
          if (!record?.uuid) continue;
          const uuid = String(record.uuid);
          const next = { ...record, ...changes.since(uuid, asOf), uuid };
          unlisted.delete(uuid);
          if (changes.removedSince(uuid, asOf) || (records.has(uuid) && isSame(records.get(uuid), next))) continue;
          records.set(uuid, next);
          changed(uuid);
          emitMsg(`${recordKey}${uuid}`);
        }
        for (const id of unlisted) if (!changes.since(id, asOf).uuid && records.delete(id)) changed(id);
        if (whole) {
          wholeOf = triedFor = getHomeId();
          listAsOf = asOf;
        }
        emitMsg(listKey, {});
        return write();
      },
    };
  }

  onHomeSwitch(() => {
    saving.flush();
    const gone = [...records.keys()];
    records = new Map();
    wholeOf = triedFor = downloading = undefined;
    listAsOf = -Infinity;
    changes.clear();
    for (const id of gone) changed(id);
    load();
  });

  return {
    get: (id: string | number | undefined) => records.get(String(id)),
    getList,
    load,
    merge,
    expectWith,
    remove,
    save,
    beginDownload,
  };
}
