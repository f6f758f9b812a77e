import { useEffect, useEffectEvent, useState } from 'react';
import { checkBLEOpen, getAllDevicesRssi, startScan, stopScan } from '#/core/bluetooth/radio';
import { addListener } from '#/core/events/bus';
import { useLoad } from '#/core/loading/useLoad';
import { withScanResult, withSignals, type ScanEntry } from './scanList';

const START_DELAY = 300;
const REFRESH_INTERVAL = 3000;

/** A screen that is replaced closes only after its successor has opened, and must not stop that one's scan. */
let scanningScreens = 0;

/** For when Bluetooth was off as the screen opened. */
export function resumeScan() {
  if (scanningScreens > 0) startScan();
}

/** Gives the signal strengths by advertised name every 3 s. */
export function useSignalRefresh(onSignals: (signals: ReadonlyMap<string, number>) => void) {
  const onRefresh = useEffectEvent(onSignals);
  useEffect(() => {
    const ask = () => getAllDevicesRssi().catch(() => new Map<string, number>());
    const timer = setInterval(() => void ask().then((signals) => onRefresh(signals)), REFRESH_INTERVAL);
    return () => clearInterval(timer);
  }, []);
}

/** Scans for as long as the screen lives, also under other screens. */
export function useScanning(isOff = false, callback?: (seen: ScanEntry) => void) {
  const onSeen = useEffectEvent((seen: ScanEntry) => callback?.(seen));
  useEffect(() => {
    if (isOff) return undefined;
    scanningScreens += 1;
    const { remove } = addListener('BLEScanResult', ({ name, rssi }) => name && onSeen({ name, rssi }));
    const timer = setTimeout(startScan, START_DELAY);
    return () => {
      clearTimeout(timer);
      remove();
      scanningScreens -= 1;
      if (scanningScreens === 0) stopScan();
    };
  }, [isOff]);
}

/** What a scan finds. It begins again when Bluetooth comes back on. */
export function useBleScan() {
  const [entries, setEntries] = useState<readonly ScanEntry[]>([]);
  const adapter = useLoad(checkBLEOpen);
  const isOff = adapter.data === false;

  useSignalRefresh((signals) => {
    setEntries((last) => withSignals(last, signals));
    adapter.reload();
  });

  useScanning(isOff, (seen) => setEntries((last) => withScanResult(last, seen)));

  return { entries, isOff, checkAdapter: adapter.reload };
}
