import { applyWrites } from '#/core/home/control';
import { firstText } from '#/device/musicInfo';
import { playSongId } from '#/device/musicSelect';
import type { ParamsOf } from '#/navigation/goTo';
import { GroupPage } from '../library/BrowsePage';
import { askGroups } from './groups';
import { Source } from './nodes';

const ROOT = 0;

export default function NetworkFm({ params: { deviceId } }: { params: ParamsOf<'NetworkFm'> }) {
  const stations: Parameters<typeof askGroups>[2] = () => (nodes) =>
    nodes.map((node) => {
      const title = firstText(node, 'name');
      return {
        id: title,
        title,
        cover: '',
        picture: 'music/radio_dark',
        onPress: () => applyWrites(deviceId, playSongId(node.id, '', Source.internetRadio)),
      };
    });
  return <GroupPage marks="title" deviceId={deviceId} ask={(read) => askGroups(read, ROOT, stations, Source.internetRadio)} />;
}
