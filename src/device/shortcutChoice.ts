// Which shortcut buttons of a player or a TV to store and to delete, after the user has ticked some.
import type { SelfButton } from '#/service/panel.types';
import { shortcutId } from './remoteShortcuts';

/** Buttons of one type are offered; those of the other stay. `ticked` holds the ids of the chosen ones. */
export function shortcutChanges(offered: readonly SelfButton[], ticked: ReadonlySet<string>, present: readonly SelfButton[]) {
  const presentIds = new Set(present.map(shortcutId));
  // A present one isn't added again: another phone may have deleted it meanwhile.
  const changed = offered.filter((button) => ticked.has(shortcutId(button)) !== presentIds.has(shortcutId(button)));
  const add = changed.filter((button) => ticked.has(shortcutId(button)));
  const remove = changed.filter((button) => !ticked.has(shortcutId(button)));
  return { add, remove, leavesNone: remove.length >= add.length + present.length };
}
