import { useRef } from 'react';
import type { Topics } from '#/service/row';
import { tellChanged } from '../events/changes';
import { isAccepted } from '../request/accepted';
import type { Reply } from '../request/client';
import { useLoad, type LoadOptions } from './useLoad';

type Entry = { id: string; name?: string };

/**
 * For a form that creates a home, a room or the like: `if (await create(name, () => ServiceApi.addHome(form))) leave()`.
 * When an answer is lost, the service may have created it all the same. So the next try first looks for a new entry of that name
 * in `list`, and sends nothing if it is there.
 */
export function useCreation(changes: Topics, list: (options: LoadOptions) => Promise<readonly Entry[]>) {
  const known = useLoad(async () => list({ silent: true })).data;
  const lost = useRef<{ name: string; before: readonly Entry[] }>(undefined);

  async function isThere({ name, before }: NonNullable<typeof lost.current>) {
    const entries = await list({ silent: false });
    return entries.some((entry) => entry.name === name && !before.some(({ id }) => id === entry.id));
  }

  return async (name: string, send: () => Promise<unknown>) => {
    const before = lost.current?.before ?? known ?? [];
    if (lost.current) {
      const looking = isThere(lost.current);
      if (!(await isAccepted(looking))) return false;
      lost.current = undefined;
      if (await looking) {
        tellChanged(changes);
        return true;
      }
    }
    const request = send();
    request.catch(({ fault }: Reply) => {
      if (fault) lost.current = { name, before };
    });
    return isAccepted(request);
  };
}
