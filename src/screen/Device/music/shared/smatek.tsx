import { useState } from 'react';
import { app } from '#/core/app';
import { firstText, type Song } from '#/device/musicInfo';
import { isSmatekPlayable, select } from '#/device/musicSelect';
import { smatek, SmatekList } from '../library/families/smatek';
import { HostRows, type HostList } from '../library/HostRows';
import { sheetLists } from '../sheetLists';
import { favouriteSongs, find } from '../Smatek/lists';
import { songsIn, type SongRow } from '../songRow';
import type { ChoiceListProps, ChoiceTab, HostChoices } from './choice';
import { PlayableRows } from './PlayableRows';

const PAGE_SIZE = 20;

function Songs({ device, chosenId, choose, load }: ChoiceListProps & { load: HostList['load'] }) {
  function press({ id = '', title, song = {} }: SongRow) {
    if (!isSmatekPlayable(song)) return app.toast(firstText(song, 'unplayableMsg'));
    const command = { songId: id, songMId: firstText(song, 'songMId'), type: SmatekList.song };
    return choose({ id, name: title, write: select(command)[0]! });
  }
  return <PlayableRows device={device} chosenId={chosenId} load={load} onPress={press} />;
}

function Found(props: ChoiceListProps) {
  const { device, search } = props;
  const load: HostList['load'] = async (read, page) => {
    const songs = search ? await find(read, 0, search, page, PAGE_SIZE) : [];
    const items = songs.map((song) => smatek.songRow(device.uuid, song, { kind: SmatekList.song }));
    return { items, more: songs.length > 0 };
  };
  return <Songs {...props} load={load} />;
}

function Favourites(props: ChoiceListProps) {
  const [load] = useState(() => favouriteSongs(props.device.uuid, PAGE_SIZE));
  return <Songs {...props} load={load} />;
}

const Sheets = ({ device, chosenId, choose, load }: ChoiceListProps & { load: HostList['load'] }) => (
  <HostRows
    device={device}
    chosenId={chosenId}
    load={load}
    onPress={({ id = '', title }) => choose({ id, name: title, write: select({ id, type: SmatekList.wholeSheet })[0]! })}
  />
);

const daily = (): SongRow => ({ id: '0', title: app.text('music_day_recommand'), cover: '', onPress: () => {} });

function FoundSheets(props: ChoiceListProps) {
  const { device, search } = props;
  const load: HostList['load'] = async (read, page) => {
    const sheets = search ? await find(read, 3, search, page, PAGE_SIZE) : [];
    const rows = sheets.map((sheet) => smatek.folderRow(device.uuid, sheet, 'foundSheet'));
    return { items: page === 1 ? [daily(), ...rows] : rows, more: sheets.length > 0 };
  };
  return <Sheets {...props} load={load} />;
}

/** All sheets of the account: those that it has collected, or its own with the favourites as the first. */
const sheetTab = (label: ChoiceTab['label'], request: object, kind: 'collected' | 'own'): ChoiceTab => ({
  label,
  kind: 'sheet',
  List: (props) => (
    <Sheets
      {...props}
      load={async (read) => ({
        items: songsIn(await read(request)).map((sheet: Song) => smatek.folderRow(props.device.uuid, sheet, kind)),
        more: false,
      })}
    />
  ),
});

const tabs: ChoiceTab[] = [
  { label: 'single', kind: 'song', searches: true, List: Found },
  { label: 'combined_my_collect', kind: 'song', List: Favourites },
  { label: 'playlist', kind: 'sheet', searches: true, List: FoundSheets },
  sheetTab('collect_playlist', { ...sheetLists.smatekFavourites.request, page: 0, size: 20 }, 'collected'),
  sheetTab('self_playlist', sheetLists.smatekOwn.request, 'own'),
];

export const smatekChoices: HostChoices = {
  useTabs: () => tabs,
  markOf(value) {
    const songId = firstText(value, 'songId');
    const id = firstText(value, 'id');
    if (songId) return { kind: 'song', id: songId };
    return id ? { kind: 'sheet', id } : undefined;
  },
  searchesAlways: true,
  missing: '请选择歌曲',
};
