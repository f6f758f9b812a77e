// What can be chosen on hosts that keep short commands.
import { usePages } from '#/core/loading/usePages';
import { firstText } from '#/device/musicInfo';
import { select } from '#/device/musicSelect';
import type { TextKey } from '#/locales/text';
import { libraries, type LibraryList } from '../Default/libraries';
import { SheetGrid } from '../library/SheetGrid';
import { useFavouriteLists } from '../Simple/BackAudio/Favourites';
import { HopeSongs } from '../Simple/Hope/HopeSongs';
import { hopeLists } from '../Simple/Hope/lists';
import { SongList } from '../SongList';
import type { ChoiceListProps, ChoiceTab, HostChoices } from './choice';

const missing = 'combined_please_selectmusic';

const markOf: HostChoices['markOf'] = (value) => {
  const id = firstText(value, 'songId', 'listId');
  return id ? { kind: firstText(value, 'type'), id } : undefined;
};

const hopeTab = (label: TextKey, kind: 'local' | 'favorite', list: (typeof hopeLists)['local' | 'favourites']): ChoiceTab => ({
  label,
  kind,
  List: ({ device, chosenId, choose }) => (
    <HopeSongs
      device={device}
      list={list}
      choosing={{
        chosen: chosenId,
        choose: ({ id, name }) => choose({ id: String(id), name, write: select({ type: kind, songId: id })[0]! }),
      }}
    />
  ),
});

const hopeTabs = [
  hopeTab('combined_local_song', 'local', hopeLists.local),
  hopeTab('combined_collect_song', 'favorite', hopeLists.favourites),
];

export const hopeChoices: HostChoices = { useTabs: () => hopeTabs, markOf, missing };

function ChannelList({ list, device, chosenId, choose }: ChoiceListProps & { list: LibraryList }) {
  const pages = usePages((page, options) => list.load(device.uuid, page, options), [device.uuid]);
  return (
    <SongList
      pages={pages}
      chosenId={chosenId}
      onPress={({ id = '', title, command }) => command && choose({ id, name: title, write: select(command)[0]! })}
    />
  );
}

const [sheets, songs] = libraries.channel.lists;

const channelTabs: ChoiceTab[] = [
  { label: 'playlist', kind: 'songList', List: (props) => <ChannelList {...props} list={sheets} /> },
  { label: 'combined_local_song', kind: 'local', List: (props) => <ChannelList {...props} list={songs} /> },
];

export const channelChoices: HostChoices = { useTabs: () => channelTabs, markOf, missing };

function BackSheets({ device, chosenId, choose }: ChoiceListProps) {
  const pages = useFavouriteLists(device.uuid);
  const items = pages.items.map(({ id, title, cover }) => ({
    id,
    title,
    cover,
    onPress: () => choose({ id, name: title, write: select({ type: 'favorite', listId: id })[0]! }),
  }));
  return <SheetGrid pages={{ ...pages, items }} chosenId={chosenId} />;
}

const backTabs: ChoiceTab[] = [{ label: 'combined_my_collect', kind: 'favorite', List: BackSheets }];

export const backChoices: HostChoices = { useTabs: () => backTabs, markOf, missing };
