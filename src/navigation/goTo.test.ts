import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { expect, test, vi } from 'vitest';
import { addWindow, bringToFront } from '#/common/overlay/windows';
import { goBack, registerStack } from './goTo';

vi.mock('@react-navigation/native', () => ({ StackActions: { pop: () => ({ type: 'POP' }) } }));

test('with both windows in one process, the one in front is steered', () => {
  const steered: string[] = [];
  function open(windowId: string) {
    const container: Partial<NavigationContainerRef<ParamListBase>> = { dispatch: () => void steered.push(windowId) };
    const ends = [addWindow(windowId), registerStack({ windowId, container: container as NavigationContainerRef<ParamListBase> })];
    return () => ends.forEach((end) => end());
  }
  open('main');
  const closeSecond = open('second');
  goBack();
  bringToFront('main');
  goBack();
  bringToFront('second');
  goBack();
  closeSecond();
  bringToFront('second');
  goBack();
  expect(steered).toEqual(['second', 'main', 'second', 'main']);
});
