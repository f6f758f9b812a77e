import { emitMsg, notifySubscribers } from '../events/bus';
import { getHomeId, onHomeSwitch } from '../account/session';
import { createChangeLog } from './changeLog';
import { lostInReading, type Reader } from '../request/readers';
import { coalesced } from './saving';
import type { Keyed, ListStorage } from './listStorage';
import { CACHE_TIMESTAMP, nextTimestamp } from './values';

type Options<T> = {
  storage: ListStorage<T>;
  /** Validates records. The stored list is loaded without it, because thousands of records would delay the start. */
  read: Reader<T>;
  /** Where `merge` inserts a new record. */
  newAt: 'front' | 'end';
  recordKey: 'device_refresh_' | 'scene_refresh_';
  listKey: 'devices_refresh' | 'scene_refresh';
  /** A field that other answers bring and the home's list never has. It stays when that list replaces the record. */
  keeps?: keyof T;
  /** The payload of the list's event when only one record changed. */
  about?: (id: string) => { deviceId: string };
};

type Part<T> = Keyed & Partial<T>;

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** The current home's records of one kind, by id and in order. Records and the list are immutable: a change replaces them. */
export function createHomeStore<T extends Keyed>({ storage, read, newAt, recordKey, listKey, keeps, about }: Options<T>) {
  let records = new Map<string, T>();
  let list: readonly T[] | undefined;
  /** The id of the home whose complete list is in memory. An incomplete list is never saved. */
  let completeFor: string | undefined;
  let loadedFor: string | undefined;
  const changes = createChangeLog();
  /** The start timestamps of the running download and of the last complete one. */
  let downloading: number | undefined;
  let listAsOf = -Infinity;
  let lastRemoval = 0;
  /** The ids that a list of the home has named. Pages also bring others, such as a wall panel's keys, whose absence says nothing. */
  const named = new Set<string>();

  const getList = () => (list ??= [...records.values()]);
  function write() {
    if (completeFor === undefined) return false;
    const others = [...records.keys()].filter((id) => !named.has(id));
    return storage.others.set(completeFor, others) && storage.write(completeFor, getList());
  }
  const saving = coalesced(write, 250);

  function changed(id: string) {
    list = undefined;
    notifySubscribers(`${recordKey}${id}`);
    notifySubscribers(listKey);
  }

  /** Loads the stored list, once per home, and returns whether the list is complete. Records already in memory win. */
  function load() {
    const homeId = getHomeId();
    if (!homeId) return false;
    if (loadedFor === homeId) return completeFor === homeId;
    loadedFor = homeId;
    const stored = storage.read(homeId);
    if (!stored) return false;
    records = new Map([...stored.map((record) => [record.uuid, record] as const), ...records]);
    completeFor = homeId;
    const others = new Set(storage.others.get(homeId));
    for (const { uuid } of stored) if (!others.has(uuid)) named.add(uuid);
    // A cached page may contain records that were deleted since, so it must count as older than this list.
    listAsOf = Math.max(listAsOf, CACHE_TIMESTAMP + 1);
    for (const { uuid } of stored) changed(uuid);
    return true;
  }

  /** Emits the list's event and schedules a save. */
  function save(id?: string) {
    emitMsg(listKey, (id && about?.(id)) || {});
    if (load()) saving.soon();
  }

  /** Merges fields into a record, except those that changed after `asOf`. An `undefined` one is cleared. Emits no event and does not save. */
  function merge(part: Part<T>, asOf = nextTimestamp()) {
    const uuid = String(part.uuid);
    const old = records.get(uuid);
    // The list never has the field that `keeps` names.
    const isListed = Object.keys(part).some((name) => name !== 'uuid' && name !== keeps);
    const isOlderThanList = isListed && asOf < listAsOf;
    if (changes.removedSince(uuid, asOf) || (isOlderThanList && !old)) return;
    const given = { ...part, uuid };
    if (!isOlderThanList) changes.note(uuid, given, asOf);
    // `isSame` compares the order of the fields, too. So those of `old` come first, also where its values win.
    // Changes made after `asOf` win, but only for the given fields: of the others, the list may have brought a newer value since.
    const next = (isOlderThanList ? { ...old, ...given, ...old } : { ...old, ...given, ...changes.since(uuid, asOf, old && given) }) as T;
    if (isSame(old, next)) return;
    if (old || newAt === 'end') records.set(uuid, next);
    else records = new Map([[uuid, next], ...records]);
    changed(uuid);
  }

  /** Remembers fields of an unknown record, so that they override a pending response with older values. */
  const rememberFields = (id: string, fields: Partial<T>) => changes.note(id, fields, nextTimestamp());

  function remove(id: string) {
    lastRemoval = nextTimestamp();
    changes.noteRemoval(id, lastRemoval);
    const wasThere = records.delete(id);
    // A page may show a record that the list doesn't hold.
    changed(id);
    if (wasThere) save(id);
    else emitMsg(listKey, about?.(id) ?? {});
    return wasThere;
  }

  /** Call before requesting the whole list. Changes made during the download win over it, and a newer download cancels it. */
  function beginDownload() {
    const asOf = nextTimestamp();
    downloading = asOf;
    return {
      isCurrent: () => downloading === asOf,
      /** A removal shifts later records up, so one of them may have moved into a page that was already fetched. */
      hasShifted: () => lastRemoval > asOf,
      /** Replaces each downloaded record. `dropOthers` removes records that were not listed. Returns whether the list was saved. */
      finish(downloaded: readonly T[], { dropOthers = false, whole = true }) {
        downloading = undefined;
        const unlisted = new Set(dropOthers && whole ? records.keys() : []);
        for (const record of downloaded) {
          if (!record?.uuid) continue;
          const { uuid } = record;
          const old = records.get(uuid);
          const next: T = { ...record, ...changes.since(uuid, asOf), uuid };
          if (keeps && old?.[keeps] !== undefined) next[keeps] ??= old[keeps];
          unlisted.delete(uuid);
          named.add(uuid);
          if (changes.removedSince(uuid, asOf) || (old && isSame(old, next))) continue;
          records.set(uuid, next);
          changed(uuid);
          emitMsg(`${recordKey}${uuid}`);
        }
        for (const id of unlisted) {
          // It was added or changed during the download.
          if (changes.since(id, asOf).uuid) continue;
          records.delete(id);
          // It was deleted while this phone slept or was off.
          if (named.delete(id)) changes.noteRemoval(id, asOf);
          changed(id);
        }
        if (whole) {
          completeFor = loadedFor = getHomeId();
          listAsOf = asOf;
        }
        emitMsg(listKey, {});
        return write();
      },
    };
  }

  /** Drops malformed fields that a damaged store has brought, and returns whether there were any. */
  function repair() {
    const before = getList();
    const sound = before.flatMap((record) => read(record) ?? []);
    if (!lostInReading(before, sound)) return false;
    records = new Map(sound.map((record) => [record.uuid, record]));
    for (const { uuid } of before) changed(uuid);
    return true;
  }

  onHomeSwitch(() => {
    saving.flush();
    const gone = [...records.keys()];
    records = new Map();
    completeFor = loadedFor = downloading = undefined;
    listAsOf = -Infinity;
    changes.clear();
    named.clear();
    for (const id of gone) changed(id);
    load();
  });

  return {
    get: (id: string | number | undefined) => records.get(String(id)),
    getList,
    load,
    merge,
    rememberFields,
    remove,
    removedSince: changes.removedSince,
    /** Whether the list holds every record of the home. */
    isComplete: () => completeFor !== undefined && completeFor === getHomeId(),
    /** Deleted in this run, and not back since. */
    isRemoved: (id: string) => !records.has(id) && changes.removedSince(id, CACHE_TIMESTAMP),
    save,
    repair,
    beginDownload,
  };
}
