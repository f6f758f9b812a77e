// Decides which modules travel together. Expo would put all that two lazy screens share into a file that every start loads.

/**
 * What several lazy modules share is copied into each of them, unless the copies cost more than a request would: `SMALL` bytes for each,
 * `COPIES` in all.
 */
const SMALL = 12_000;
const COPIES = 100_000;

/**
 * @typedef {{ size: number, needs: number[], lazy: number[] }} Module
 * @param {Map<number, Module>} modules by id; `needs` are its imports, `lazy` those by `import()`
 * @param {number[]} first the modules that every start loads, with all that they need
 * @returns {{ start: number[], chunks: { modules: number[], users: number[] }[] }} `users` are the lazy modules that load the chunk
 */
function plan(modules, first) {
  const reach = (roots, known = new Set()) => {
    const found = new Set(roots.filter((id) => !known.has(id)));
    for (const id of found) for (const need of modules.get(id).needs) if (!known.has(need)) found.add(need);
    return found;
  };
  const start = reach(first);

  const usersOf = new Map();
  for (const user of new Set([...modules.values()].flatMap(({ lazy }) => lazy))) {
    for (const id of reach([user], start)) usersOf.set(id, [...(usersOf.get(id) ?? []), user]);
  }

  const chunks = new Map();
  const add = (into, users, ids) => into.set(users.join(), { users, modules: [...(into.get(users.join())?.modules ?? []), ...ids] });
  const shares = new Map();
  for (const [id, users] of usersOf) add(shares, users, [id]);
  for (const { users, modules: ids } of shares.values()) {
    const size = ids.reduce((sum, id) => sum + modules.get(id).size, 0);
    if (size < SMALL && size * users.length < COPIES) for (const user of users) add(chunks, [user], ids);
    else add(chunks, users, ids);
  }
  return { start: [...start], chunks: [...chunks.values()] };
}

/**
 * Cuts texts into at most so many runs of about the same length, in their order.
 * @param {string[]} texts
 * @param {number} count
 */
function evenly(texts, count) {
  const share = texts.reduce((sum, text) => sum + text.length, 0) / count;
  const runs = Array.from({ length: count }, () => []);
  let before = 0;
  for (const text of texts) {
    runs[Math.floor((before + text.length / 2) / share)].push(text);
    before += text.length;
  }
  return runs.filter((run) => run.length > 0);
}

module.exports = { evenly, plan };
