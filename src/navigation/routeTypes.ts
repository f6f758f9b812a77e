import type { Tables } from '#/app/routes';
import type { AnsweringRow, NoParams, RouteRow } from './row';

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

type RowIn<Table, Name> = Table extends unknown ? (Name extends keyof Table ? Table[Name] : never) : never;

type Asked<Name> =
  RowIn<Tables[keyof Tables], Name> extends AnsweringRow<infer _, infer Answer, infer Callbacks> ? [Answer, Callbacks] : never;

/** A route whose area says what it answers. Open it with `askScreen`. */
export type AnsweringRoute = { [Name in RouteName]: [Asked<Name>] extends [never] ? never : Name }[RouteName];

export type AnswerOf<Name extends AnsweringRoute> = Asked<Name>[0];

/** The functions that its opener gives it. */
export type CallbacksOf<Name extends AnsweringRoute> = Asked<Name>[1];

/** They may be left out where none of them is required. */
export type ParamsGiven<Name extends RouteName> = {} extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];

/** Only tables whose route names stand in no other table of `All` satisfy this. */
export type Distinct<Some, All = Some> = {
  [Area in keyof Some]: {
    [Name in keyof Some[Area]]: Name extends NamesIn<All[Exclude<keyof All, Area>]> ? 'another area has this route' : unknown;
  };
};
