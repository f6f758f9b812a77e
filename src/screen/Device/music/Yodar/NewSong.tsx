import type { ParamsOf } from '#/navigation/goTo';
import { GroupPage } from '../library/BrowsePage';
import { askGroups } from './groups';
import { songRows } from './nodes';

export default function NewSong({ params: { deviceId, id } }: { params: ParamsOf<'NewSong'> }) {
  return <GroupPage deviceId={deviceId} ask={(read) => askGroups(read, id, (listId) => songRows(deviceId, undefined, listId))} />;
}
