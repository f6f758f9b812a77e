/** The end of a touch is dispatched to the element that it began on, and doesn't bubble if that has left the page meanwhile. */
export function onTouchEnd({ target }: Event, end: (event: Event) => void, signal: AbortSignal) {
  for (const name of ['touchend', 'touchcancel']) target?.addEventListener(name, end, { signal, once: true });
}
