import { bridge } from '#/platform/bridges';
import type { WindowKind } from './row';

/** Closes the second window and reports no result to its opener. */
export function closeWindow(kind: WindowKind) {
  if (kind === 'widget') bridge('ActivityBridge')?.finishWidgetConfigureActivity?.('0');
  else bridge('ActivityBridge')?.finishDoorAccessConfigActivity?.('0');
}
