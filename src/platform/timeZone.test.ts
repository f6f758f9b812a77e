import { expect, onTestFinished, test, vi } from 'vitest';
import './timeZone';

const phone = vi.hoisted(() => ({ returnToApp: () => {} }));
vi.mock('expo-localization', () => ({}));
vi.mock('./appState', () => ({ onForeground: (hear: () => void) => (phone.returnToApp = hear) }));

const DAY = 86_400_000;

/** Hermes asks the phone for an offset once for about 19 days around, and remembers the 32 that it needed last. */
function tellTimeAsHermes() {
  const known: { at: number; offset: number }[] = [];
  const getHours = vi.spyOn(Date.prototype, 'getHours').mockImplementation(function (this: Date) {
    const at = this.getTime();
    const place = known.findIndex((each) => Math.abs(each.at - at) < 19 * DAY);
    const [found = { at, offset: this.getTimezoneOffset() }] = place < 0 ? [] : known.splice(place, 1);
    known.push(found);
    if (known.length > 32) known.shift();
    return new Date(at - found.offset * 60_000).getUTCHours();
  });
  onTestFinished(() => getHours.mockRestore());
}

test('whoever comes back to the app after a journey sees the time of the new zone', () => {
  tellTimeAsHermes();
  onTestFinished(() => void vi.unstubAllEnvs());
  const hourIn = (zone: string) => {
    vi.stubEnv('TZ', zone);
    phone.returnToApp();
    return new Date('2026-12-29T08:00Z').getHours();
  };
  expect(['Europe/Athens', 'Europe/Berlin', 'America/New_York'].map(hourIn)).toEqual([10, 9, 3]);
});
