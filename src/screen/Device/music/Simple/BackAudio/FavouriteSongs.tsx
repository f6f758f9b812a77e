import { useState } from 'react';
import { toast } from '#/common/overlay/toast';
import { sendLargeCommand } from '#/core/music/hostRequests';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { useTheme } from '#/theme/theme';
import { Tick } from '../../../../Pick/records/Tick';
import { toastFailure } from '../../library/change';
import { SongList } from '../../SongList';
import { SectionPage } from './LibraryFrame';
import { rowsOf } from './LibraryList';
import { lists, type Place } from './requests';
import { playOnBack, useLater, useLibraryList } from './useLibrary';

/** The songs of one of the user's lists. While it is edited, a tap marks a song instead of playing it. */
export function FavouriteSongs({ device, place: { id, title } }: { device: DeviceRecord; place: Omit<Place, 'type'> }) {
  const t = useText();
  const { theme } = useTheme();
  const place: Place = { type: 'favoriteSong', id };
  const pages = useLibraryList(device.uuid, place);
  const [editing, setEditing] = useState(false);
  const [chosen, setChosen] = useState('');
  const later = useLater();

  function stop() {
    setEditing(false);
    setChosen('');
  }

  async function remove() {
    const song = chosen && pages.items.find((each) => each.id === chosen)?.song;
    if (!song) return toast(t('please_select_delete_song'));
    stop();
    const command = { type: 'delFavoriteMedia', media: song, listId: String(id) };
    if (await toastFailure(sendLargeCommand(device.uuid, 'musiclistop', command))) later(2000, pages.reloadSilently);
  }

  const rows = rowsOf(
    pages.items,
    (entry) => {
      setChosen(entry.id);
      if (!editing) void playOnBack(device.uuid, lists.favoriteSong.play(entry.song, [], place));
    },
    true,
  );
  const editButtons = [
    { text: t('delete'), color: theme.refuseTextColor, onPress: () => void remove() },
    { text: t('cancel'), onPress: stop },
  ];
  return (
    <SectionPage device={device} title={title} headerRight={editing ? editButtons : [{ text: t('edit'), onPress: () => setEditing(true) }]}>
      <SongList pages={{ ...pages, items: rows }} renderEnd={editing ? (row) => <Tick on={row.id === chosen} /> : undefined} />
    </SectionPage>
  );
}
