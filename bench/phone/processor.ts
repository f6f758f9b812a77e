import { Session, type Profiler } from 'node:inspector/promises';
import type { Callback } from '../../test/phones/host/engine';
import type { Bundle } from '../../test/phones/host/runtime';

const kinds = ['evaluating', 'drawing', 'own'] as const;
type Kind = (typeof kinds)[number];

/** The functions through which all such work goes: the bundler's runtime, React's renderer, and the effects that React runs for the app. */
const kindOf: Record<string, Kind> = {
  loadModuleImplementation: 'evaluating',
  performWorkOnRoot: 'drawing',
  commitRoot: 'drawing',
  flushPassiveEffects: 'own',
};

/** Calls `onEvaluated` for each module that the bundle evaluates. */
export function watchModules(bundle: Bundle, onEvaluated: () => void): Bundle {
  const watch =
    (define: Callback) =>
    (factory: Callback, ...about: unknown[]) =>
      define(
        (...parts: unknown[]) => {
          onEvaluated();
          factory(...parts);
        },
        ...about,
      );
  return {
    runInContext(js) {
      let define: unknown;
      Object.defineProperty(js, '__d', {
        get: () => define,
        set(original: Callback) {
          define = watch(original);
        },
      });
      return bundle.runInContext(js);
    },
  };
}

/** Counts a profile's samples of the code in `file` by what it did. The phone's native halves count only among `all`. */
function countSamples({ nodes }: Profiler.Profile, file: string) {
  const samples = { all: 0, evaluating: 0, drawing: 0, own: 0 };
  const byId = new Map(nodes.map((node) => [node.id, node]));
  function count(id: number, outerKind: Kind, outerUrl: string) {
    const { callFrame, hitCount = 0, children = [] } = byId.get(id)!;
    const kind = kindOf[callFrame.functionName] ?? outerKind;
    // The engine's own functions have no address.
    const url = callFrame.url || outerUrl;
    if (callFrame.functionName !== '(idle)') samples.all += hitCount;
    if (url === file) samples[kind] += hitCount;
    for (const child of children) count(child, kind, url);
  }
  count(nodes[0]!.id, 'own', '');
  return samples;
}

/**
 * Tells what the processor did for `file` while `run` ran, in milliseconds. A busy machine hardly changes that: the time is this process's
 * own, and the profile, which then misses samples, only divides it up.
 */
export async function watchProcessor(file: string, run: () => Promise<unknown>) {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.setSamplingInterval', { interval: 250 });
  await session.post('Profiler.start');
  const before = process.cpuUsage();
  await run();
  const { user, system } = process.cpuUsage(before);
  const { profile } = await session.post('Profiler.stop');
  session.disconnect();
  const samples = countSamples(profile, file);
  const msOf = (kind: Kind) => ((user + system) / 1000) * (samples[kind] / samples.all);
  return { evaluating: msOf('evaluating'), drawing: msOf('drawing'), own: msOf('own') };
}
