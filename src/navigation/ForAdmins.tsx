import { useState, type ReactNode } from 'react';
import { useMayEditHome } from '#/core/home/rights';
import { useTurnAway } from './useTurnAway';

/**
 * Around the screen of a route that is `forAdmins`. `goTo` asks for the right before it opens one, but not for the first screen of a start,
 * and a new phone learns of the right only after that. Once the user was known to have it the screen stays, so that a form isn't lost.
 */
export function ForAdmins({ children }: { children: ReactNode }) {
  const may = useMayEditHome();
  const [wasSure, setSure] = useState(may);
  if (may && !wasSure) setSure(true);
  const isForbidden = may === false && !wasSure;
  useTurnAway(isForbidden, 'needs_admin');
  return isForbidden ? null : children;
}
