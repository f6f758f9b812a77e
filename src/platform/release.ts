/** A phone has all code of its release. */
export const followRelease = async (_mayLeave: () => Promise<boolean>) => {};
