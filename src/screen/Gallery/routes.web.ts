import type { Rows } from '#/navigation/row';
import type { Params } from './routes';

export const routes: Rows<Params> = { Gallery: { screen: () => import('./Gallery') } };
