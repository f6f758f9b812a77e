import type { AnswerOf, Row } from '#/service/row';
import type { Reply } from './client';

/** The reply with its `obj` in the form that the row declares. A malformed answer becomes a failure. */
export async function readAnswer<R extends Row>(row: R, reply: Reply): Promise<Reply<AnswerOf<R>>> {
  if (reply.code !== '200' || !row.answer || row.ownReader) return reply as Reply<AnswerOf<R>>;
  try {
    // Loaded lazily, to keep the table of answers out of the first screen's bundle.
    const { toDeclaredType } = await import('./toDeclaredType');
    return { ...reply, obj: toDeclaredType(row.path, reply.obj) as AnswerOf<R> };
  } catch (error) {
    console.warn(`The answer of ${row.path} is malformed.`, error);
    return { code: '404', fault: 'format' };
  }
}
