// The commands that make a player start a film. Each kind of list has its own.
import type { Write } from '#/core/home/control';
import type { FunKey } from '#/service/funKey';

type Id = string | number;

const resourceFuns: FunKey[] = ['localposter', 'netposter', 'recordposter'];
const play = (funNo: FunKey, value: Id | object): Write[] => [{ funNo, value: typeof value === 'object' ? JSON.stringify(value) : value }];

export const playCommand = {
  /** A title or file of the player's own library. */
  poster: (id: Id, isBluRay = false) => play('localposter', { id, type: isBluRay ? 1 : 0 }),
  /** A film that the movie service knows, from so many seconds on. */
  movie: (movieId: Id, position = 0) => play('localposter', { movieId, position }),
  /** A film that the player has reported to the cloud. `from`: 0 the player, 1 its cloud, 2 its play history. */
  resource: (from: number, id: Id) => play(resourceFuns[from] ?? 'localposter', id),
  clip: ({ clipId, partId }: { clipId: Id; partId: Id }) => play('MGTVPLAY', { cp_id: clipId, cp_partid: partId }),
};
