import { checkParseInt } from '#/core/format/check';
import type { ParamsOf } from '#/navigation/goTo';
import { GroupPage } from '../library/BrowsePage';
import { askGroups } from './groups';
import { folderRows } from './nodes';

const PROGRAMMES = 1;

export default function Singer({ params: { deviceId, id, type } }: { params: ParamsOf<'Singer'> }) {
  const rows = folderRows(deviceId, checkParseInt(type) !== PROGRAMMES);
  return <GroupPage deviceId={deviceId} ask={(read) => askGroups(read, id, () => rows)} />;
}
