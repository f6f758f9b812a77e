import { toast } from '#/common/overlay/toast';
import { applyWrites } from '#/core/home/control';
import { checkHasFun } from '#/device/funs';
import { firstText } from '#/device/musicInfo';
import { idIn } from '#/device/musicLibrary';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { SongList } from '../../SongList';
import type { Choosing, SongRow } from '../../songRow';
import { addToNext, playMusic, type MiyuePlace } from './commands';
import type { MiyueList } from './useMiyueList';

type Props = {
  device: DeviceRecord;
  pages: MiyueList;
  list: MiyuePlace['list'];
  parent?: string | number;
  /** Opens an entry. Without it a tap plays one. */
  open?: (entry: { id: string | number; title: string }) => void;
  choosing?: Choosing<{ id: string; title: string; place: MiyuePlace }>;
};

/** Songs, stations, charts, sheets or folders of a MiYue host. */
export function MiyueSongs({ device, pages, list, parent, open, choosing }: Props) {
  const t = useText();
  const holdsSongs = !open && !choosing && (list === 'songs' || list === 'sheet' || list === 'folder');

  async function press(id: string, title: string, place: MiyuePlace) {
    if (choosing) return choosing.choose({ id, title, place });
    const { sent } = applyWrites(device.uuid, playMusic(device, id, place));
    if (checkHasFun(device, 'selectsong') && (await sent)) toast(t('preparing_song', { name: title }));
  }

  async function playNext(id: string | number, place: MiyuePlace) {
    if (await applyWrites(device.uuid, addToNext(device, id, place)).sent) toast(t('add_success'));
  }

  const rows = pages.items.map((entry, index): SongRow => {
    const id = firstText(entry, 'uuid');
    const title = firstText(entry, 'musicName', 'title');
    const place = { list, index, parent };
    // The host gets it back in this form.
    const asItCame = idIn(entry, 'uuid') ?? '';
    return {
      title,
      subtitle: firstText(entry, 'artistName'),
      cover: list === 'chart' ? firstText(entry, 'smallUrl') : undefined,
      opens: !holdsSongs && !choosing,
      id,
      onPress: () => (open ? open({ id: asItCame, title }) : void press(id, title, place)),
      actions: holdsSongs ? () => [{ label: t('add_to_next_track'), run: () => playNext(asItCame, place) }] : undefined,
    };
  });
  return (
    <SongList
      pages={{ ...pages, items: rows }}
      chosenId={choosing?.chosen}
      emptyText={t(open ? 'combined_no_yet_playlist' : 'combined_no_yet_song')}
    />
  );
}
