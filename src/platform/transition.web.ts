/** The browser's default would be no transition at all. */
export const sideways = 'slide_from_right';
