import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { addListener } from '#/core/events/bus';
import { tellChanged } from '#/core/events/changes';

/**
 * Some hosts confirm no change of their own lists and take their time over it, and other phones change them too.
 * What shows these lists loads again once the host reports the change. For the page in front, so that it is told once.
 */
export function useListChanges(deviceId: string) {
  const inFront = useIsFocused();
  useEffect(() => {
    if (!inFront) return undefined;
    const reports = addListener(`device_report_${deviceId}`, (funs) => {
      // With another song, `playfav` only tells whether that one is a favourite.
      const hasMarked = 'playfav' in funs && !('playinfo' in funs);
      if ('musiclistop' in funs || hasMarked) tellChanged(['playLists', 'songs']);
    });
    return () => reports.remove();
  }, [deviceId, inFront]);
}
