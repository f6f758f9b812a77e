import { expect, test } from 'vitest';
import { jumpOfMessage, jumpOfNotification } from './pushMessage';

const url = 'zqv://homelist?hId=2';
const switches = [url, false];
const keepsHome = [url, true];

test.each([
  [{ url, jumpOpen: 1, click: 1 }, switches],
  [{ url, jumpOpen: '1', click: '0' }, keepsHome],
  [{ url, jumpOpen: 1, click: 2 }, undefined],
  [{ url, jumpOpen: 1 }, undefined],
  [{ url, jumpOpen: 2, click: 2 }, switches],
  [{ url, jumpOpen: 0, click: 1 }, undefined],
  [{ jumpOpen: 2 }, undefined],
])('the message %j', (payload, jump) => {
  expect(jumpOfMessage(payload)).toEqual(jump);
});

test.each([
  ['notificationOpened', { url, hId: 2 }, switches],
  ['notificationOpened', JSON.stringify({ url }), keepsHome],
  ['notificationArrived', { url, hId: 2, jumpOpen: 2 }, keepsHome],
  ['notificationArrived', { url, hId: 2, jumpOpen: '0' }, undefined],
  ['notificationArrived', { url }, undefined],
  ['notificationOpened', '{"url', undefined],
])('%s with the extras %j', (notificationEventType, extras, jump) => {
  expect(jumpOfNotification({ notificationEventType, extras })).toEqual(jump);
});
