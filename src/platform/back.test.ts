import { beforeEach, expect, test, vi } from 'vitest';
import { onBack, onPageBack } from './back';

const phone = vi.hoisted(() => ({ listeners: [] as (() => boolean)[], exitApp: vi.fn<() => void>() }));
vi.mock('react-native', () => ({
  Platform: { OS: 'android' },
  BackHandler: {
    exitApp: phone.exitApp,
    addEventListener(_: string, listener: () => boolean) {
      phone.listeners.push(listener);
      return { remove: () => phone.listeners.splice(phone.listeners.indexOf(listener), 1) };
    },
  },
}));

const pressBack = () => [...phone.listeners].reverse().some((listener) => listener());

let front = 'main';
const closed: string[] = [];

function openWindow(id: string, screens: number) {
  // The navigation library's own listener.
  phone.listeners.push(() => closed.push(`${id} by itself`) > 0);
  onPageBack({ can: () => front === id && screens > 1, go: () => closed.push(`${id} screen ${screens--}`) });
}

beforeEach(() => void closed.splice(0));

test('with two windows open, the back key closes only what stands in the front one, and at last that window', () => {
  openWindow('main', 2);
  const endSheet = onBack(() => front === 'main' && closed.push('main sheet') > 0);
  openWindow('second', 2);
  front = 'second';
  pressBack();
  expect(phone.exitApp).not.toHaveBeenCalled();
  pressBack();
  expect([closed, phone.exitApp.mock.calls.length]).toEqual([['second screen 2'], 1]);

  front = 'main';
  pressBack();
  endSheet();
  pressBack();
  expect(closed).toEqual(['second screen 2', 'main sheet', 'main screen 2']);
});
