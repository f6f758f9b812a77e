/** The browser's default would be no transition at all. */
export const sideways = 'slide_from_right';

/** How it comes under Reduce Motion. */
export const atOnce = { animation: 'none' } as const;
