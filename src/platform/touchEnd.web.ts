/** The end of a touch is told to what the finger came down on, and to nothing around it if that has gone from the page meanwhile. */
export function onTouchEnd({ target }: Event, end: (event: Event) => void, signal: AbortSignal) {
  for (const name of ['touchend', 'touchcancel']) target?.addEventListener(name, end, { signal, once: true });
}
