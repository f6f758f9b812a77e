// The files on a player's storage, by folder. The player uploads them when it is asked.
import { pickPositions } from '#/common/overlay/pickPositions';
import { checkParseJson } from '#/core/format/check';
import { list, table, text } from '#/core/request/readers';
import { textNow } from '#/locales/text';

export type PlayerFile = { directory: string; file: string };
type Folders = readonly (readonly [name: string, files: readonly string[]])[];

export const filesQuestion = {
  announce: 'syncresource' as const,
  silent: true,
  request: { directory: 1, index: 0, total: 30 },
  parse: (answer: string): Folders => Object.entries(table(list(text))(checkParseJson(answer)) ?? {}),
};

export async function pickFolder(folders: Folders, current?: string) {
  if (folders.length === 0) return undefined;
  const names = folders.map(([name]) => name);
  const start = Math.max(0, names.indexOf(current ?? ''));
  const [row = -1] = (await pickPositions(textNow('combined_select_list'), [start], names)) ?? [];
  return names[row];
}

/** An empty folder has nothing to pick. */
export async function pickFile(folders: Folders, current?: PlayerFile): Promise<PlayerFile | undefined> {
  if (folders.length === 0) return undefined;
  const folder = Math.max(
    0,
    folders.findIndex(([name]) => name === current?.directory),
  );
  const start = [folder, Math.max(0, folders[folder]![1].indexOf(current?.file ?? ''))];
  const wheels = folders.map(([name, files]) => ({ [name]: [...files] }));
  const [row = -1, place = -1] = (await pickPositions(textNow('combined_select_file'), start, wheels)) ?? [];
  const [directory, files] = folders[row] ?? [];
  const file = files?.[place];
  return directory === undefined || file === undefined ? undefined : { directory, file };
}
