import type { PanelName } from '#/device/kinds';
import { PanelRegistry } from '../panel/registry';
import { NothingToControl } from './NothingToControl';

/** The panel of that name. A device without one shows what it is and whether it is online. */
export function Panel({ name }: { name?: PanelName }) {
  const Found = name && PanelRegistry[name];
  return Found ? <Found /> : <NothingToControl />;
}
