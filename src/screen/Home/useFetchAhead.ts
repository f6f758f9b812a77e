import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { fetchPagesAhead } from '#/screen/Device/tile/fetchPage';
import { UnitType, type MainPageUnit } from '#/service/main';

const REST_MS = 2000;

/** Once the tab has been left alone for a while, the pages of its devices are fetched. Returns what to call when it is used. */
export function useFetchAhead(units: readonly MainPageUnit[] = []) {
  const inFront = useIsFocused();
  const usedAt = useRef(0);
  const devices = useEffectEvent(() => units.flatMap((each) => (each.type === UnitType.device ? [each.unit] : [])));

  useEffect(() => {
    if (!inFront) return;
    let here = true;
    const rests = () => here && Date.now() - usedAt.current >= REST_MS;
    async function look() {
      const wanted = devices();
      await fetchPagesAhead(wanted, rests);
      if (wanted.length > 0 && rests()) clearInterval(timer);
    }
    const timer = setInterval(() => void look(), REST_MS);
    return () => {
      here = false;
      clearInterval(timer);
    };
  }, [inFront]);

  return () => void (usedAt.current = Date.now());
}
