// Cuts the browser's export into chunks by `plan.js`. Expo writes one bundle, with a definition for each module; this deals them out.
const { createHash } = require('node:crypto');
const { readFileSync, writeFileSync } = require('node:fs');
const nodePath = require('node:path');
const { expected } = require('./expected');
const { evenly, plan, readyIn } = require('./plan');
const { replaceImport, unusedReplacements } = require('./replacements');

/** Lazy like every screen, but nearly every start shows it: coming along saves a round trip. */
const FIRST_SCREEN = 'src/screen/Home/Home.tsx';

/**
 * Much of the start's time went into compiling each function at its first call, on the page's thread. With this line
 * Chromium compiles a file while it arrives, on another thread: so the start comes in several files, side by side.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad';
const START_FILES = 5;

/** What stands in for Metro's own `import()`. */
const IMPORT = require.resolve('./import.js');

const isTable = (path) => /^src[\\/].*\.json$/.test(path);

/** A table is read much faster as JSON than as code. */
const asJson = (id, path) =>
  `__d(function(g,r,i,a,m){m.exports=JSON.parse(${JSON.stringify(JSON.stringify(JSON.parse(readFileSync(path, 'utf8'))))})},${id},[]);`;

/** What stands before the modules, each module's definition by its id, and the calls that run the app. */
function takeApart(bundle) {
  const at = bundle.search(/\n__r\(\d+\);(\n__r\(\d+\);)*(\n\/\/#.*)*\s*$/);
  expected(at > 0, 'The bundle does not end with the calls that run the app.');
  const [head, ...definitions] = bundle.slice(0, at).split(/\n(?=__d\(function)/);
  expected(definitions.length > 0, 'The bundle has no lines that define a module.');
  const idOf = (code) => {
    const end = /\},(\d+),(\[[\w,]*\]|\{("\d+":\w+,)*"paths":\{\}\})\);\s*$/.exec(code);
    expected(end, `A module's definition does not end with its id and its imports, but with: ${code.slice(-100)}`);
    return Number(end[1]);
  };
  return { head, tail: bundle.slice(at), codeOf: new Map(definitions.map((code) => [idOf(code), code])) };
}

/** Each of these would only make the export heavier or slower, and nobody would notice. */
function checkMatches(modules, importPath) {
  expected(
    modules.some(({ lazy }) => lazy.length > 0),
    'Metro marks no import as an `import()`.',
  );
  expected(
    modules.some(({ path }) => path === importPath),
    `No \`import()\` goes through ${importPath}.`,
  );
  expected(
    modules.some(({ path }) => isTable(path)),
    'The bundle has no JSON file of `src`.',
  );
  const unused = unusedReplacements();
  expected(unused.length === 0, `These replacements match no import: ${unused.join(', ')}.`);
}

function cut(bundle, graph, idOf, root) {
  const { head, tail, codeOf } = takeApart(bundle.source);
  const modules = new Map();
  for (const { path, dependencies } of graph.dependencies.values()) {
    if (!codeOf.has(idOf(path))) continue;
    if (isTable(nodePath.relative(root, path))) codeOf.set(idOf(path), asJson(idOf(path), path));
    const imports = [...dependencies.values()].filter(({ absolutePath }) => absolutePath && codeOf.has(idOf(absolutePath)));
    const ids = (lazy) => imports.filter(({ data }) => !!data.data.asyncType === lazy).map(({ absolutePath }) => idOf(absolutePath));
    modules.set(idOf(path), {
      path: nodePath.relative(root, path),
      size: codeOf.get(idOf(path)).length,
      needs: ids(false),
      lazy: ids(true),
    });
  }

  const run = [...tail.matchAll(/__r\((\d+)\)/g)].map(([, id]) => Number(id));
  const roots = [...run, idOf(nodePath.join(root, FIRST_SCREEN))];
  expected(modules.size === codeOf.size && roots.every((id) => modules.has(id)), "Bundle and graph don't name the same modules.");
  checkMatches([...modules.values()], nodePath.relative(root, IMPORT));
  const { start, chunks } = plan(modules, roots);
  const sourceOf = (ids) => ids.map((id) => codeOf.get(id)).join('\n');
  const folder = nodePath.posix.dirname(bundle.filename);
  // The start carries the names of all files. Of each it needs only enough digits to tell one release from another.
  const digest = (source) => createHash('md5').update(source).digest('hex').slice(0, 8);
  const file = (name, source, isAsync) => ({
    ...bundle,
    filename: `${folder}/${name}-${digest(source)}.js`,
    metadata: { ...bundle.metadata, isAsync },
    source,
  });

  const nameOf = ({ users }) => (users.length > 1 ? 'shared' : nodePath.basename(modules.get(users[0]).path).replace(/\..*/, ''));
  const files = chunks.map((chunk) => file(nameOf(chunk), sourceOf(chunk.modules), true));
  const byModule = {};
  chunks.forEach(({ users }, index) => users.forEach((user) => (byModule[user] ??= []).push(index)));
  const table = {
    folder: `${process.env.WEB_BASE ?? ''}/${folder}/`,
    files: files.map(({ filename }) => nodePath.basename(filename)),
    byModule,
  };

  const contents = (ids) => Object.fromEntries(ids.map((id) => [modules.get(id).path, codeOf.get(id)]));
  const lazy = chunks.map((chunk) => ({ users: chunk.users.map((id) => modules.get(id).path), modules: contents(chunk.modules) }));
  writeFileSync(process.env.WEB_CHUNKS, JSON.stringify({ start: contents(start), lazy }));
  const pieces = [`globalThis.__chunks=${JSON.stringify(table)};\n${head}`, ...start.map((id) => codeOf.get(id)), tail];
  const parts = evenly(pieces, START_FILES);
  const idOfCode = new Map([...codeOf].map(([id, code]) => [code, id]));
  const ready = readyIn(
    modules,
    parts.map((part) => part.flatMap((code) => idOfCode.get(code) ?? [])),
    run,
  );
  const first = parts.map((part, index) =>
    file('index', [COMPILE_AHEAD, ...part, ...ready[index].map((id) => `__r(${id});`)].join('\n'), false),
  );
  return [...first, ...files];
}

/** Changes Metro's configuration for an export of the browser app. */
function withChunks(config) {
  const serialize = config.serializer.customSerializer;
  config.resolver.resolveRequest = (context, name, platform) =>
    name === config.transformer.asyncRequireModulePath
      ? { type: 'sourceFile', filePath: IMPORT }
      : (replaceImport(context, name, platform) ?? context.resolveRequest(context, name, platform));
  config.serializer.customSerializer = Object.assign(async (entry, before, graph, options) => {
    const serializerOptions = { ...options.serializerOptions, splitChunks: false };
    const whole = await serialize(entry, before, graph, { ...options, serializerOptions });
    expected(whole.artifacts.filter(({ type }) => type === 'js').length === 1, 'Expo no longer writes one bundle.');
    const idOf = (path) => options.createModuleId(path, { platform: 'web', environment: 'client' });
    return {
      ...whole,
      artifacts: whole.artifacts.flatMap((each) => (each.type === 'js' ? cut(each, graph, idOf, options.projectRoot) : each)),
    };
  }, serialize);
}

module.exports = { withChunks };
