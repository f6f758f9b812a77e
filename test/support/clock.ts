import type { Locator } from '@playwright/test';
import { expect } from './fixture';

type Clocks = { advance: (ms: number) => Promise<void> };

/** Moves the clocks in steps that are shorter than any time limit of a Bluetooth link, until something shows. */
export const passTimeUntil = (clocks: Clocks, shown: Locator) =>
  expect(async () => {
    if (!(await shown.isVisible())) await clocks.advance(700);
    await expect(shown).toBeVisible({ timeout: 400 });
  }).toPass({ intervals: [50] });
