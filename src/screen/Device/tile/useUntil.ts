import { useState } from 'react';

/** What we believe of a device until it reports by itself: a value that is forgotten once `report` is no longer the one it was set at. */
export function useUntil<T>(report: string) {
  const [belief, setBelief] = useState<{ value: T; at: string }>();
  if (belief && belief.at !== report) setBelief(undefined);
  return [belief?.value, (value: T, at = report) => setBelief({ value, at })] as const;
}
