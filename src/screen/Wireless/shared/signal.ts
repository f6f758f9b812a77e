/** How many bars a signal strength in dBm lights, and in which colour. */
export function litBars(rssi: number | undefined) {
  if (rssi === undefined) return { count: 0, color: 'signalGood' } as const;
  return rssi < -80 ? ({ count: 2, color: 'signalWeak' } as const) : ({ count: rssi < -60 ? 4 : 6, color: 'signalGood' } as const);
}
