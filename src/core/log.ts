import { isRecent } from './format/check';

/** A line that comes and goes would fill the log with the same few lines. */
const PAUSE_MS = 10_000;
const lines = new Map<string, { writtenAt: number; leftOut: number }>();

/** For whoever asks later why something happened. `line` names no home, person, device or address, and no value: logs are sent around. */
export function logEvent(line: string) {
  const { writtenAt, leftOut } = lines.get(line) ?? { writtenAt: -Infinity, leftOut: 0 };
  if (isRecent(writtenAt, PAUSE_MS)) return void lines.set(line, { writtenAt, leftOut: leftOut + 1 });
  lines.set(line, { writtenAt: Date.now(), leftOut: 0 });
  console.info(leftOut ? `${line} (${leftOut} more since the last such line)` : line);
}
