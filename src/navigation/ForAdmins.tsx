import { useEffect, useState, type ReactNode } from 'react';
import { checkRight } from '#/core/home/refresh';
import { useMayEditHome } from '#/core/home/rights';
import { Waiting } from './Notice';
import { useTurnAway } from './useTurnAway';

/**
 * Around the screen of a route that is `forAdmins`. `goTo` asks for the right before it opens one, but not for the first screen of a start:
 * a new phone learns of the right only after that, and what another one has stored may have changed while the app was closed. Once the user
 * was known to have it the screen stays, so that a form isn't lost.
 */
export function ForAdmins({ hasHeader, children }: { hasHeader: boolean; children: ReactNode }) {
  const may = useMayEditHome();
  const [isStored, setStored] = useState(may !== undefined);
  const [wasSure, setSure] = useState(false);
  if (may && !isStored && !wasSure) setSure(true);
  useEffect(() => {
    if (isStored) void checkRight().finally(() => setStored(false));
  }, [isStored]);
  const isForbidden = may === false && !wasSure;
  useTurnAway(isForbidden && !isStored, 'needs_admin');
  if (isForbidden) return isStored ? <Waiting hasHeader={hasHeader} /> : null;
  return children;
}
