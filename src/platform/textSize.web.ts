/** The browser enlarges the whole page instead. */
export const useTextScale = () => 1;
