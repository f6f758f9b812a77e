import { useEffect } from 'react';
import { addListener } from '#/core/events/bus';
import { tellChanged } from '#/core/events/changes';

/** A host takes its time over a change of its own lists, and other phones change them too. What shows them loads again once the host reports it. */
export function useListChanges(deviceId: string) {
  useEffect(() => {
    const reports = addListener(`device_report_${deviceId}`, (funs) => {
      if ('musiclistop' in funs || 'playfav' in funs) tellChanged('playLists');
    });
    return () => reports.remove();
  }, [deviceId]);
}
