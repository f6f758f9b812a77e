/** How a screen comes in from the side. Phones keep their own transition. */
export const sideways = 'default';
