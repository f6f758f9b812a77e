import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { ChipPage, type Chip } from '../library/BrowsePage';
import { regions } from '../library/regions';
import { readSongs } from './songs';

export default function BackNewSong({ params: { deviceId } }: { params: ParamsOf<'BackNewSong'> }) {
  const t = useText();
  const chips: Chip[] = regions.map(([tag, label]) => ({
    label: t(label),
    load: (read, page) => readSongs(deviceId, read, { type: 'getNewTrack', tag }, { songs: 'songList' }, { kind: 'newSongs' }, page),
  }));
  return <ChipPage deviceId={deviceId} chips={chips} />;
}
