import { ai } from '#/service/ai';
import type { FieldsOf, ResultOf } from '#/service/row';
import { call, type CallOptions } from '../call';

type Catalogue = typeof ai.getConActSelectList | typeof ai.getConFunInfo | typeof ai.getActFunInfo;

/** Some kinds, such as notices, have nothing to choose from: the service isn't asked. */
const catalogue =
  <R extends Catalogue>(row: R) =>
  async (fields: Omit<FieldsOf<R>, 'type'> & { kind: number | string }, options?: CallOptions) =>
    fields.kind in row.paths ? call(row, { ...fields, type: fields.kind } as unknown as FieldsOf<R>, options) : ({} as ResultOf<R>);

/** What the scene editor offers for a condition or an action. */
export const catalogueOperations = {
  getConActSelectList: catalogue(ai.getConActSelectList),
  getConFunInfo: catalogue(ai.getConFunInfo),
  getActFunInfo: catalogue(ai.getActFunInfo),
};
