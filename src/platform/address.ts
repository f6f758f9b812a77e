/** A route as the browser's address bar names it. */
export type Address = { name: string; params?: Record<string, string> };

/** A phone has no address bar. */
export const startAddress: Address | undefined = undefined;

export function showAddress(_name: string, _params: Record<string, string | number>) {}
