const fade = (duration: '0ms' | '150ms') => ({ transitionProperty: 'opacity', transitionDuration: duration }) as const;
const atOnce = fade('0ms');
const softly = fade('150ms');

/**
 * A press shows at once and fades in 150 ms. Both need a transition: Reanimated remembers a style only beside one, to fade from it.
 * Before the first press there is none, because each costs a phone's start some time.
 */
export function pressFade(pressed: boolean | undefined) {
  if (pressed === undefined) return undefined;
  return pressed ? atOnce : softly;
}
