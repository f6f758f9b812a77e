/** A page has no start picture. */
export function keepSplash() {}
export function hideSplash() {}
