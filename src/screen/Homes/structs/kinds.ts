/** The service's numbers for floors and rooms. */
export const StructType = { floor: 1, room: 2 } as const;
export type StructKind = keyof typeof StructType;

/** The floor id that stands for the whole home. */
export const ALL_ROOMS = '-1';
