import type { AnswerOf, Row } from '#/service/row';
import type { Reply } from './client';

/** Starts loading the table of answers, and returns what gives a reply the form that the row declares. */
export function answerReader<R extends Row>(row: R) {
  // Awaited together with the response. A rejection must not count as unhandled meanwhile.
  const table = row.answer && !row.ownReader ? import('./asDeclared').catch(() => undefined) : undefined;
  return async (reply: Reply): Promise<Reply<AnswerOf<R>>> => {
    if (!table || reply.code !== '200') return reply as Reply<AnswerOf<R>>;
    try {
      const { asDeclared } = (await table) ?? (await import('./asDeclared'));
      return { ...reply, obj: asDeclared(row.path, reply.obj) as AnswerOf<R> };
    } catch (error) {
      console.warn(`The answer of ${row.path} is malformed.`, error);
      return { code: '404', fault: 'format' };
    }
  };
}
