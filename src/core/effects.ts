import type { Operations } from '#/service';
import type { Effect } from './call';
import { getHomeId, setHomeId } from './session';

type Updating = Extract<Operations[keyof Operations], { updates: string }>;

/** What a success updates, by the name that rows give as `updates`. */
export const effects: { [Name in Updating['updates']]: Effect<Extract<Updating, { updates: Name }>> } = {
  'home.gone': (_, { homeId }) => homeId === getHomeId() && setHomeId(''),
};
