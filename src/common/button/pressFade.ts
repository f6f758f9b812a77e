const fade = (duration: '0ms' | '150ms') => ({ transitionProperty: 'opacity', transitionDuration: duration }) as const;
const [atOnce, softly] = [fade('0ms'), fade('150ms')];

/** A press shows at once and fades in 150 ms. Both need a transition: Reanimated remembers a style only beside one, to fade from it. */
export const pressFade = (pressed: boolean) => (pressed ? atOnce : softly);
