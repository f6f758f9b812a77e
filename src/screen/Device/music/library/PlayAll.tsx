import { useOneAtATime } from '#/common/button/useOneAtATime';
import { toast } from '#/common/overlay/toast';
import { useText } from '#/locales/text';
import { PlayAllBar } from '../PlayAllBar';
import type { SongRow } from '../songRow';

/** Plays a list from its first song that can be played. Nothing above an empty list. */
export function PlayAll({ rows, total }: { rows: readonly SongRow[]; /** 0 if the host doesn't tell. */ total: number }) {
  const t = useText();
  const oneAtATime = useOneAtATime();
  if (rows.length === 0) return null;

  async function play() {
    const first = rows.find(({ dimmed }) => !dimmed);
    if (first) await first.onPress(rows);
    else toast(t('no_song_to_play_tip'));
  }
  return <PlayAllBar count={total || rows.length} onPlay={() => oneAtATime(play)} />;
}
