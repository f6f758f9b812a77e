// Decides which modules travel together. Expo would put all that two lazy screens share into a file that every start loads.

/**
 * What several lazy modules share is copied into each of them, unless the copies cost more than a request would: `SMALL` bytes for each,
 * `COPIES` in all.
 */
const SMALL = 12_000;
const COPIES = 100_000;

/** These modules and all that they need, in the order in which they run: each after its imports. */
function inOrder(modules, roots) {
  const seen = new Set();
  const order = [];
  function visit(id) {
    if (seen.has(id)) return;
    seen.add(id);
    modules.get(id).needs.forEach(visit);
    order.push(id);
  }
  roots.forEach(visit);
  return order;
}

/**
 * @typedef {{ size: number, needs: number[], lazy: number[] }} Module
 * @param {Map<number, Module>} modules by id; `needs` are its imports, `lazy` those by `import()`
 * @param {number[]} first the modules that every start loads, with all that they need
 * @returns {{ start: number[], chunks: { modules: number[], users: number[] }[] }} `users` are the lazy modules that load the chunk
 */
function plan(modules, first) {
  const start = inOrder(modules, first);
  const known = new Set(start);
  const reach = (roots) => {
    const found = new Set(roots.filter((id) => !known.has(id)));
    for (const id of found) for (const need of modules.get(id).needs) if (!known.has(need)) found.add(need);
    return found;
  };

  const usersOf = new Map();
  for (const user of new Set([...modules.values()].flatMap(({ lazy }) => lazy))) {
    for (const id of reach([user])) usersOf.set(id, [...(usersOf.get(id) ?? []), user]);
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
  return { start, chunks: [...chunks.values()] };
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

/**
 * What each file of the start can run as soon as it has come, while the next ones are still on their way.
 * @param {Map<number, Module>} modules
 * @param {number[][]} files the modules in each file
 * @param {number[]} run what runs the app. The last of them starts it, and has to wait until all files are there.
 * @returns {number[][]} for each file the modules to ask for, in their order. They bring what they need.
 */
function readyIn(modules, files, run) {
  const early = new Set(inOrder(modules, run).filter((id) => id !== run.at(-1)));
  const there = new Set();
  const ran = new Set();

  /** Modules may need each other in a circle. */
  function isWhole(id) {
    const found = new Set([id]);
    for (const each of found) {
      if (!there.has(each)) return false;
      if (!ran.has(each)) for (const need of modules.get(each).needs) found.add(need);
    }
    return true;
  }

  return files.map((ids, index) => {
    // The last file ends with what runs the app.
    if (index === files.length - 1) return [];
    for (const id of ids) there.add(id);
    const ready = [...there].filter((id) => early.has(id) && !ran.has(id) && isWhole(id));
    for (const id of ready) ran.add(id);
    return ready.filter((id, at) => !ready.slice(at + 1).some((later) => modules.get(later).needs.includes(id)));
  });
}

module.exports = { evenly, plan, readyIn };
