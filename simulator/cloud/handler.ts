import type { AnswerOf, Name, Row, Words } from '#/service/row';
import type { Context } from './context';

type Value<W, Method> = W extends `${string},${string}`
  ? string[]
  : W extends `?${string}` | `{${string}}`
    ? string
    : Method extends 'json'
      ? unknown
      : string;

/** A row's fields as they arrive: texts, empty when left out. What comes as JSON may be anything. */
export type Received<R extends Row> = { [W in Words<R['fields']> as Name<W>]: Value<W, R['method']> } & (R extends {
  body: () => infer Body;
}
  ? { body: Body }
  : unknown) &
  (R extends { paths: object } ? { kind: string } : unknown);

export type Handler<R extends Row> = (fields: Received<R>, context: Context) => AnswerOf<R> | Promise<AnswerOf<R>>;

/** The answers of one family, by the names of its rows: `const home: Handlers<'home'> = { getHomeForm(fields, context) {...} }`. */
export type Handlers<Family extends keyof Families> = {
  [N in keyof Families[Family]]?: Families[Family][N] extends Row ? Handler<Families[Family][N]> : never;
};

type Families = typeof import('#/service').families;

const MESSAGE = Symbol('message');

/** For the few operations that answer in the reply's message instead of its object. */
export const inMessage = (msg: string) => ({ [MESSAGE]: msg });

/** Wraps what a handler returned in the envelope that every reply has. */
export function replyWith(obj: unknown) {
  const msg = obj instanceof Object ? (Reflect.get(obj, MESSAGE) as string | undefined) : undefined;
  return msg === undefined ? { code: '200', msg: '', obj } : { code: '200', msg, obj: null };
}

/** A received value as text. */
export function text(value: unknown) {
  if (value == null) return '';
  return typeof value === 'string' ? value : JSON.stringify(value);
}

/** A received yes or no. */
export const flag = (value: unknown) => ['true', '1'].includes(text(value));
