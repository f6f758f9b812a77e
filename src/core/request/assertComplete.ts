/**
 * Throws for a body that broke off. Expo's `fetch` passes one as complete on Android, where only uncompressed answers keep their length.
 * Elsewhere a compressed answer may name the length that it had on its way, which says nothing about what arrived.
 */
export function assertComplete({ headers }: Response, received: string | ArrayBuffer, signal: AbortSignal) {
  const promised = headers.get('content-encoding') ? 0 : Number(headers.get('content-length') ?? 0);
  const isShort = typeof received === 'string' ? isShorter(received, promised) : received.byteLength < promised;
  if (signal.aborted || isShort) throw new Error('The answer broke off.');
}

/** A browser drops the byte order mark with which some devices begin their texts. */
const MARK_BYTES = 3;

/** No letter takes less than a byte, so most texts need no counting. */
function isShorter(text: string, bytes: number) {
  if (text.length >= bytes) return false;
  const missing = bytes - new TextEncoder().encode(text).length;
  return missing > 0 && missing !== MARK_BYTES;
}
