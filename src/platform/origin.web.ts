/** The service answers where the page came from. */
export const { origin } = location;
