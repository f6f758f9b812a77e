import type { PanelName } from '#/device/kinds';
import { PanelRegistry } from '../panel/registry';
import { NothingToControl } from './NothingToControl';

/** The panel of that name, or what stands in for it. */
export function Panel({ name }: { name?: PanelName }) {
  const Found = name && PanelRegistry[name];
  return Found ? <Found /> : <NothingToControl />;
}
