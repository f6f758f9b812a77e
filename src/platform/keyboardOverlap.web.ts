/** The browser shrinks the whole page for the keyboard: see `interactive-widget` in `public/index.html`. */
export const useKeyboardOverlap = () => 0;
