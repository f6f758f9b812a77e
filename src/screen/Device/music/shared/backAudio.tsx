import { useRef } from 'react';
import { checkParseJson } from '#/core/format/check';
import { backNewPlayCommand } from '#/device/musicSelect';
import { idIn } from '#/device/musicLibrary';
import { findSongs, PAGE_SIZE, readListSongs } from '../BackAudio/songs';
import { backAudio } from '../library/families/backAudio';
import type { HostList } from '../library/HostRows';
import { playBackNewSong } from '../playBackNewSong';
import { sheetLists } from '../sheetLists';
import { songsIn, type SongRow } from '../songRow';
import { keepCommand, type ChoiceListProps, type ChoiceTab, type HostChoices } from './choice';
import { PlayableRows } from './PlayableRows';

const none = { items: [], more: false };

function Songs({ device, chosenId, choose, load, local }: ChoiceListProps & { load: HostList['load']; local?: true }) {
  async function keep({ id = '', title, song }: SongRow) {
    const write = song && (await keepCommand(device.uuid, backNewPlayCommand(song, { local })));
    if (write) choose({ id, name: title, write });
  }
  return <PlayableRows device={device} chosenId={chosenId} load={load} onPress={keep} />;
}

const Found = (props: ChoiceListProps) => (
  <Songs {...props} load={async (read, page) => (props.search ? findSongs(props.device.uuid, read, props.search, page) : none)} />
);

/** The songs of the user's first list. */
function Favourites(props: ChoiceListProps) {
  const listId = useRef<string | number>(undefined);
  const load: HostList['load'] = async (read, page) => {
    const { request, parse } = sheetLists.backLocal;
    if (page === 1) listId.current = idIn(parse(await read(request))[0] ?? {}, 'playListId');
    return listId.current === undefined ? none : readListSongs(props.device.uuid, read, 'own', listId.current, page, true);
  };
  return <Songs {...props} load={load} />;
}

/** All folders at once. */
const LOCAL = { type: 'local', beginIndex: 0, num: PAGE_SIZE, directoryMid: '-1' };

function Local(props: ChoiceListProps) {
  const deviceId = props.device.uuid;
  const load: HostList['load'] = async (read) => {
    const songs = songsIn(checkParseJson(await read(LOCAL)).mediaList);
    const rows = songs.map((song) => ({
      ...backAudio.songRow(deviceId, song, { kind: 'search' }),
      onPress: () => playBackNewSong(deviceId, song, { local: true }),
    }));
    return { items: rows, more: false };
  };
  return <Songs {...props} local load={load} />;
}

const tabs: ChoiceTab[] = [
  { label: 'single', kind: 'song', searches: true, List: Found },
  { label: 'combined_my_collect', kind: 'song', List: Favourites },
  { label: 'combined_local_song', kind: 'song', List: Local },
];

export const backNewChoices: HostChoices = { useTabs: () => tabs, searchesAlways: true, missing: '请选择歌曲' };
