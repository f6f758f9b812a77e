import type { Tables } from '#/app/routes';
import type { NoParams, RouteRow } from './row';

type NamesIn<Table> = Table extends unknown ? keyof Table : never;

export type RouteName = 'TabStack' | NamesIn<Tables[keyof Tables]>;

type ParamsIn<Table, Name> = Table extends unknown
  ? Name extends keyof Table
    ? Table[Name] extends RouteRow<infer Declared>
      ? Declared
      : never
    : never
  : never;

/** The parameters that the route's area declares for it. */
export type ParamsOf<Name extends RouteName> = Name extends 'TabStack' ? NoParams : ParamsIn<Tables[keyof Tables], Name>;

/** They may be left out where none of them is required. */
export type ParamsGiven<Name extends RouteName> = {} extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/** Only tables whose route names stand in no other table of `All` satisfy this. */
export type Distinct<Some, All = Some> = {
  [Area in keyof Some]: {
    [Name in keyof Some[Area]]: Name extends NamesIn<All[Exclude<keyof All, Area>]> ? 'another area has this route' : unknown;
  };
};
