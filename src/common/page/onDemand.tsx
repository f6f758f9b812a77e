import { useEffect, useState, type ComponentType } from 'react';
import { emitMsg } from '#/core/events/bus';
import { LoadFailed } from './LoadFailed';

/**
 * A part of a screen whose code is loaded when it is first drawn: `const Log = onDemand(async () => (await import('./Log')).Log)`.
 * Unlike `lazy` it offers a retry after a failure, and React doesn't hold it back for 300 ms. Its `fetchCode` brings it earlier.
 * `StandIn` shows until the code is in, and also after a failure: the next mount tries again.
 */
export function onDemand<Props extends object>(load: () => Promise<ComponentType<Props>>, StandIn?: ComponentType<Props>) {
  const kept: { Loaded?: ComponentType<Props> } = {};
  const fetchCode = async () => (kept.Loaded = await load());

  function OnDemand(props: Props) {
    const [{ Loaded, failed }, setState] = useState<typeof kept & { failed?: true }>({ ...kept });
    const waiting = !Loaded && !failed;

    useEffect(() => {
      if (!waiting) return;
      fetchCode().then(
        (component) => setState({ Loaded: component }),
        (error: unknown) => {
          console.warn('A part of the screen could not be loaded.', error);
          setState({ failed: true });
        },
      );
    }, [waiting]);

    function retry() {
      emitMsg('code_retried');
      setState({});
    }

    if (Loaded) return <Loaded {...props} />;
    if (StandIn) return <StandIn {...props} />;
    return failed ? <LoadFailed retry={retry} /> : null;
  }
  return Object.assign(OnDemand, { fetchCode });
}

/** The same for a table of modules, each with a default export. */
export const onDemandTable = <Name extends string>(table: Record<Name, () => Promise<{ default: ComponentType }>>) =>
  Object.fromEntries(
    Object.entries<(typeof table)[Name]>(table).map(([name, load]) => [name, onDemand(async () => (await load()).default)]),
  ) as Record<Name, ReturnType<typeof onDemand<object>>>;
