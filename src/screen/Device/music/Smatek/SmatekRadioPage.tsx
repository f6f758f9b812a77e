import { firstText } from '#/device/musicInfo';
import type { ParamsOf } from '#/navigation/goTo';
import { GroupPage } from '../library/BrowsePage';
import { smatek } from '../library/families/smatek';
import { songsIn } from '../songRow';

export default function SmatekRadioPage({ params: { deviceId } }: { params: ParamsOf<'SmatekRadioPage'> }) {
  return (
    <GroupPage
      deviceId={deviceId}
      ask={async (read, isRefresh) => {
        const groups = songsIn(await read({ funNo: 'getMusicGroupStations', isRefresh }));
        return groups.map((group) => ({
          label: firstText(group, 'name'),
          rows: songsIn(group.musicStationsList).map((station) => smatek.folderRow(deviceId, station, 'station')),
        }));
      }}
    />
  );
}
