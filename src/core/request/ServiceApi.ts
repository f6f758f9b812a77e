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

const effectOf = ({ updates }: Row) => (updates ? (effects as Record<string, unknown>)[updates] : undefined) as Effect<Row> | undefined;

const fromRows = Object.fromEntries(
  Object.entries<Row>(operations).map(([name, row]) => [
    name,
    (fields = {}, options?: CallOptions) => call(row, fields, options, effectOf(row)),
  ]),
) as unknown as FromRows;

/** Operations with code of their own. Each replaces the function generated from its row. */
const ownCode = {
  ...deviceOperations,
  ...homeOperations,
  ...mainOperations,
  ...roomOperations,
  ...categoryOperations,
  ...sceneOperations,
  ...securityOperations,
};

/** Every operation of the cloud service: `await ServiceApi.getHomeForm({ homeId }, { loading: true })`. */
export const ServiceApi: Omit<FromRows, keyof typeof ownCode> & typeof ownCode = Object.assign(fromRows, ownCode);
