import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { ChipPage, type Chip } from '../library/BrowsePage';
import { smatek, SmatekList } from '../library/families/smatek';
import { regions } from '../library/regions';
import { songsIn } from '../songRow';

export default function SmatekNewSong({ params: { deviceId } }: { params: ParamsOf<'SmatekNewSong'> }) {
  const t = useText();
  const chips = regions.map(([tag, label]): Chip => ({
    label: t(label),
    load: async (read) => {
      const songs = songsIn(await read({ funNo: 'getNewTrack', tag }));
      return { items: songs.map((song) => smatek.songRow(deviceId, song, { kind: SmatekList.newSongs, id: tag })), more: false };
    },
  }));
  return <ChipPage marks="id" deviceId={deviceId} chips={chips} />;
}
