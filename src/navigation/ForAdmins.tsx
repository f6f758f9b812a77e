import { useEffect, useState, type ReactNode } from 'react';
import { confirmRight } from '#/core/home/refresh';
import { mayEditHome, useMayEditHome } from '#/core/home/rights';
import { Waiting } from './Notice';
import { useLeaveIfForbidden } from './useLeaveIfForbidden';

/**
 * Around the screen of a route that is `forAdmins`. `goTo` opens it only for those who have the right. But a link may open one before a new
 * phone knows the right, or while the stored one is out of date. So the service is asked once after each start. Until it answers, the screen
 * is shown, unless the stored right forbids it. Whoever then has the right keeps the screen, even if the right is taken later: the form isn't
 * lost, and the service refuses to save it.
 */
export function ForAdmins({ hasHeader, children }: { hasHeader: boolean; children: ReactNode }) {
  const stored = useMayEditHome();
  const [confirmed, setConfirmed] = useState<boolean>();
  const isKnown = stored !== undefined;
  useEffect(() => {
    if (isKnown) void confirmRight().then(() => setConfirmed((last) => last ?? mayEditHome()));
  }, [isKnown]);
  useLeaveIfForbidden(confirmed === false, 'needs_admin');
  if ((confirmed ?? stored) !== false) return children;
  return confirmed === undefined ? <Waiting hasHeader={hasHeader} /> : null;
}
