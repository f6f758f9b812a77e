import { createOnce, type ListEntries, type Memory } from '#/core/loading/useCreation';
import type { CallOptions } from '#/core/request/call';
import { askText, type TextQuestion } from './askText';

type Send = (name: string, options: CallOptions) => Promise<unknown>;

/**
 * Asks for the name of something new, and creates it as `useCreation` does. After a lost answer the question comes again with what was
 * typed. Gives the name, or undefined if nothing was made.
 */
export async function createNamed(question: TextQuestion, list: ListEntries, send: Send) {
  const memory: Memory = {};
  let value: string | undefined;
  do {
    const name = await askText({ ...question, value, required: true });
    if (name === undefined) return undefined;
    if (await createOnce(memory, list, { name }, async (options) => send(name, options))) return name;
    value = name;
  } while (memory.lost);
  return undefined;
}
