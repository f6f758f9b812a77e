import { list, record, text } from '#/core/request/readers';

/** What was said, with the recording and its format. */
export type Utterance = { msg: string; data: string | undefined; suffix: 'pcm' | 'mp3' };

const readStatus = record({ status: text, recordFile: text, content: text, data: record({ results_recognition: list(text) }) });

/** The result in a `speakStatus` event. Nothing for any other status, and when no words were recognised. */
export function utteranceOf(payload: unknown, os: string): Utterance | undefined {
  const { status, recordFile, content, data } = readStatus(payload) ?? {};
  const isIos = os === 'ios';
  const msg = isIos ? data?.results_recognition?.[0] : content;
  if (status !== (isIos ? '5' : 'finishsuc') || !msg?.trim()) return undefined;
  return { msg, data: recordFile || undefined, suffix: isIos ? 'mp3' : 'pcm' };
}
