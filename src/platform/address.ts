/** A route as the browser names it. */
export type Address = { name: string; params?: Readonly<Record<string, unknown>> };

/** A phone has no address bar. */
export const startAddress: Address | undefined = undefined;

export function showAddress(_route: Address, _query: Record<string, string | number>) {}
