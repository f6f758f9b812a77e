/** The parent id of an account's gateways. */
export const TOP_LEVEL = '-1';
