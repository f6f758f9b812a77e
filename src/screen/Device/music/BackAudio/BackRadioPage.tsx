import { checkParseJson } from '#/core/format/check';
import { firstText } from '#/device/musicInfo';
import type { ParamsOf } from '#/navigation/goTo';
import { GroupPage } from '../library/BrowsePage';
import { backAudio } from '../library/families/backAudio';
import { songsIn } from '../songRow';

export default function BackRadioPage({ params: { deviceId } }: { params: ParamsOf<'BackRadioPage'> }) {
  return (
    <GroupPage
      deviceId={deviceId}
      ask={async (read) => {
        const groups = songsIn(checkParseJson(await read({ type: 'Radio' })).groupList);
        return groups.map((group) => ({
          label: firstText(group, 'name'),
          rows: songsIn(group.radioList).map((station) => backAudio.folderRow(deviceId, station, 'station')),
        }));
      }}
    />
  );
}
