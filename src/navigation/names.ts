import type { screens } from '#/app/areas';
import type { configRoutes } from './configRoutes';
import type { loginRoutes, mainRoutes, TabName } from './routes';
import type { Params } from './row';

export type RouteName = keyof typeof mainRoutes | keyof typeof loginRoutes | keyof typeof configRoutes | TabName;

type Screens = typeof screens;
type ParamsIn<Load> = Load extends () => Promise<{ default: (props: infer Props) => void }>
  ? 'params' extends keyof Props
    ? NonNullable<Props['params']>
    : Record<string, never>
  : never;

/** What the route's screen takes as `params`; anything while the route has no screen. */
export type ParamsOf<Name extends RouteName> = Name extends keyof Screens ? ParamsIn<Screens[Name]> : Params;

/** They may be left out where the screen needs none of them. */
export type ParamsGiven<Name extends RouteName> = {} extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];
