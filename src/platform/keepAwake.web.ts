/** A browser reaches nothing over Bluetooth, and so has no such work. */
export const keepAwake = <T>(work: Promise<T>) => work;
