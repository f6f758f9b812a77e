import { expect, test, vi } from 'vitest';
import palette from './palette.json';
import { defineColors } from './theme';

vi.mock('react-native', () => ({}));
vi.mock('react-native-safe-area-context', () => ({}));
vi.mock('#/platform/window', () => ({}));

test("each scheme has the app's colours, the family's for both, and its own", () => {
  const colors = defineColors({ both: { flame: '#F00' }, dark: { ash: '#111' }, light: { ash: '#EEE' } });
  expect(colors.dark).toMatchObject({ flame: '#F00', ash: '#111', background: palette.dark.background });
  expect(colors.light).toMatchObject({ flame: '#F00', ash: '#EEE', background: palette.light.background });
});

test('mistakes in a table do not compile', () => {
  // @ts-expect-error The light side lacks a name.
  defineColors({ dark: { ash: '#111', soot: '#000' }, light: { ash: '#EEE' } });
  // @ts-expect-error The dark side lacks a name.
  defineColors({ dark: { ash: '#111' }, light: { ash: '#EEE', soot: '#000' } });
  // @ts-expect-error There is no light side.
  defineColors({ dark: { ash: '#111' } });
  // @ts-expect-error The name is the app's.
  defineColors({ both: { background: '#111' } });
  // @ts-expect-error No such colour.
  expect(defineColors({ both: { ash: '#111' } }).dark.soot).toBeUndefined();
});
