/** Only an iPhone needs it: see the file beside this one. */
export const EdgeBack = () => null;
