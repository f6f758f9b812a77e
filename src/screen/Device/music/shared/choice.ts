import type { ComponentType } from 'react';
import { app } from '#/core/app';
import { applyWrites, type Write } from '#/core/home/control';
import { storeCommand } from '#/core/music/hostRequests';
import { withLoading } from '#/core/request/call';
import type { Song } from '#/device/musicInfo';
import { select } from '#/device/musicSelect';
import type { TextKey } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';

/** A song, sheet or station that a host can be told to play later. */
export type Choice = { /** Marks its row. */ id: string; name: string; /** Makes the host play it. */ write: Write };

export type ChoiceListProps = {
  device: DeviceRecord;
  /** What was searched for. Empty before. */
  search: string;
  chosenId: string;
  choose: (choice: Choice) => void;
};

export type ChoiceTab = {
  label: TextKey;
  /** What its rows are. Rows of two kinds may have the same id. */
  kind: string;
  searches?: true;
  List: ComponentType<ChoiceListProps>;
};

export type Mark = { kind: string; id: string };

/** What a host offers to choose from. */
export type HostChoices = {
  useTabs: (device: DeviceRecord) => readonly ChoiceTab[];
  /** The row that a value stands for. A value without one is no choice. Hosts that lack this can't tell. */
  markOf?: (value: Song) => Mark | undefined;
  /** The search field stays in sight on the other tabs, too. */
  searchesAlways?: true;
  /** Said when nothing is chosen. */
  missing: TextKey;
};

/**
 * Leaves a play command that is too large for a scene with the service, and tells the host its reference, by which it will play.
 * Resolves to undefined when that failed, which the user has been told.
 */
export async function keepCommand(deviceId: string, command: object) {
  const resourceId = await withLoading(true, () => storeCommand(command)).catch(() => undefined);
  if (!resourceId) return app.toast(app.text('operation_failed'));
  if (!(await applyWrites(deviceId, [{ funNo: 'largeResourceId', value: resourceId }]).sent)) return undefined;
  return select({ resourceId })[0];
}
