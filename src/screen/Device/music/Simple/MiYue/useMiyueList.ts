import { useHostPages } from '#/core/music/useHostAnswer';
import { songsIn } from '../../songRow';

/** A list of a MiYue host, which answers all of it at once. */
export const useMiyueList = (deviceId: string, request: object) =>
  useHostPages(deviceId, async (read) => ({ items: songsIn(await read(request)), more: false }), [request], { strict: true });

export type MiyueList = ReturnType<typeof useMiyueList>;
