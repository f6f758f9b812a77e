import { operations, type OperationName, type Operations } from '#/service';
import type { FieldsOf, ResultOf, Row } from '#/service/row';
import { call, type CallOptions, type Effect } from './call';
import { effects } from './effects';
import { categoryOperations } from './operations/category';
import { deviceOperations } from './operations/device';
import { homeOperations } from './operations/home';
import { mainOperations } from './operations/main';
import { roomOperations } from './operations/room';
import { sceneOperations } from './operations/scene';
import { securityOperations } from './operations/security';

export type Operation<R extends Row> = (
  ...given: object extends FieldsOf<R> ? [fields?: FieldsOf<R>, options?: CallOptions] : [fields: FieldsOf<R>, options?: CallOptions]
) => Promise<ResultOf<R>>;

type FromRows = { [Name in OperationName]: Operation<Operations[Name]> };

function fromRow(row: Row) {
  const effect = row.updates ? (effects as Record<string, unknown>)[row.updates] : undefined;
  return (fields = {}, options?: CallOptions) => call(row, fields, options, effect as Effect<Row> | undefined);
}

/** Operations with code of their own, in place of what their row alone would give. */
const ownCode = {
  ...deviceOperations,
  ...homeOperations,
  ...mainOperations,
  ...roomOperations,
  ...categoryOperations,
  ...sceneOperations,
  ...securityOperations,
};

/**
 * Every operation of the cloud service: `await ServiceApi.getHomeForm({ homeId }, { loading: true })`.
 * A function is made when it is first used: there are over 500, and a start needs a dozen.
 */
export const ServiceApi = new Proxy<Record<string, unknown>>(ownCode, {
  get(made, name: string) {
    const row = (operations as Record<string, Row>)[name];
    return (made[name] ??= row && fromRow(row));
  },
}) as Omit<FromRows, keyof typeof ownCode> & typeof ownCode;
