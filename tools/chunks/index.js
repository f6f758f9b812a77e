// Cuts the browser's export into chunks by `plan.js`. Expo writes one bundle, with a definition for each module; this deals them out.
const { createHash } = require('node:crypto');
const { readFileSync, writeFileSync } = require('node:fs');
const { basename, join, posix, relative } = require('node:path');
const { evenly, plan } = require('./plan');
const { spare } = require('./spare');

/** Lazy like every screen, but nearly every start shows it: coming along saves a round trip. */
const FIRST_SCREEN = 'src/screen/Home/Home.tsx';

/**
 * Much of the start's time went into compiling each function at its first call, on the page's thread. With this line
 * Chromium compiles a file while it arrives, on another thread: so the start comes in several files, side by side.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad';
const START_FILES = 5;

/** A table is read much faster as JSON than as code. */
const asJson = (id, path) =>
  `__d(function(g,r,i,a,m){m.exports=JSON.parse(${JSON.stringify(JSON.stringify(JSON.parse(readFileSync(path, 'utf8'))))})},${id},[]);`;

/** What stands before the modules, each module's definition by its id, and the calls that run the app. */
function takeApart(bundle) {
  const at = bundle.search(/\n__r\(\d+\);(\n__r\(\d+\);)*(\n\/\/#.*)*\s*$/);
  const [head, ...definitions] = bundle.slice(0, at).split(/\n(?=__d\(function)/);
  const idOf = (code) => Number(/\},(\d+),(\[[\w,]*\]|\{("\d+":\w+,)*"paths":\{\}\})\);\s*$/.exec(code)[1]);
  return { head, tail: bundle.slice(at), codeOf: new Map(definitions.map((code) => [idOf(code), code])) };
}

function cut(bundle, graph, idOf, root) {
  const { head, tail, codeOf } = takeApart(bundle.source);
  const modules = new Map();
  for (const { path, dependencies } of graph.dependencies.values()) {
    if (!codeOf.has(idOf(path))) continue;
    if (/[\\/]src[\\/].*\.json$/.test(path)) codeOf.set(idOf(path), asJson(idOf(path), path));
    const imports = [...dependencies.values()].filter(({ absolutePath }) => absolutePath && codeOf.has(idOf(absolutePath)));
    const ids = (lazy) => imports.filter(({ data }) => !!data.data.asyncType === lazy).map(({ absolutePath }) => idOf(absolutePath));
    modules.set(idOf(path), { path: relative(root, path), size: codeOf.get(idOf(path)).length, needs: ids(false), lazy: ids(true) });
  }

  const run = [...tail.matchAll(/__r\((\d+)\)/g)].map(([, id]) => Number(id));
  const { start, chunks } = plan(
    modules,
    [...run, idOf(join(root, FIRST_SCREEN))].filter((id) => modules.has(id)),
  );
  const sourceOf = (ids) => ids.map((id) => codeOf.get(id)).join('\n');
  const folder = posix.dirname(bundle.filename);
  const file = (name, source, isAsync) => ({
    ...bundle,
    filename: `${folder}/${name}-${createHash('md5').update(source).digest('hex')}.js`,
    metadata: { ...bundle.metadata, isAsync },
    source,
  });

  const nameOf = ({ users }) => (users.length > 1 ? 'shared' : basename(modules.get(users[0]).path).replace(/\..*/, ''));
  const files = chunks.map((chunk) => file(nameOf(chunk), sourceOf(chunk.modules), true));
  const byModule = {};
  chunks.forEach(({ users }, index) => users.forEach((user) => (byModule[user] ??= []).push(index)));
  const table = { folder: `${process.env.WEB_BASE ?? ''}/${folder}/`, files: files.map(({ filename }) => basename(filename)), byModule };

  const contents = (ids) => Object.fromEntries(ids.map((id) => [modules.get(id).path, codeOf.get(id)]));
  const lazy = chunks.map((chunk) => ({ users: chunk.users.map((id) => modules.get(id).path), modules: contents(chunk.modules) }));
  writeFileSync(process.env.WEB_CHUNKS, JSON.stringify({ start: contents(start), lazy }));
  const pieces = [`globalThis.__chunks=${JSON.stringify(table)};\n${head}`, ...start.map((id) => codeOf.get(id)), tail];
  const first = evenly(pieces, START_FILES).map((part) => file('index', [COMPILE_AHEAD, ...part].join('\n'), false));
  return [...first, ...files];
}

/** Changes Metro's configuration for an export of the browser app. */
function withChunks(config) {
  const serialize = config.serializer.customSerializer;
  config.resolver.resolveRequest = (context, name, platform) =>
    name === config.transformer.asyncRequireModulePath
      ? { type: 'sourceFile', filePath: require.resolve('./import.js') }
      : (spare(context, name, platform) ?? context.resolveRequest(context, name, platform));
  config.serializer.customSerializer = Object.assign(async (entry, before, graph, options) => {
    const serializerOptions = { ...options.serializerOptions, splitChunks: false };
    const whole = await serialize(entry, before, graph, { ...options, serializerOptions });
    const idOf = (path) => options.createModuleId(path, { platform: 'web', environment: 'client' });
    return {
      ...whole,
      artifacts: whole.artifacts.flatMap((each) => (each.type === 'js' ? cut(each, graph, idOf, options.projectRoot) : each)),
    };
  }, serialize);
}

module.exports = { withChunks };
