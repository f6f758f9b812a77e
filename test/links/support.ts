import type { Page } from '@playwright/test';
import { expect } from '../support/fixture';
import type { Operator } from '../support/operator';

/** The arguments of each call of a bridge operation, oldest first. */
export const callsOf = async (home: Operator, operation: string) =>
  (await home.bridgeCalls()).filter((call) => call.operation === operation).map(({ args }) => args);

/** Waits until the app has started its push service, which it does after the first screen. */
export const expectPushStarted = (home: Operator) =>
  expect.poll(async () => [...(await callsOf(home, 'getHonorToken')), ...(await callsOf(home, 'setBadge'))]).not.toEqual([]);

export const expectRoute = (page: Page, route: string) => expect(page).toHaveURL(new RegExp(`/phone/${route}(\\?|$)`));
