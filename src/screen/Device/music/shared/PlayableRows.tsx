import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';
import { HostRows, type HostList } from '../library/HostRows';
import { MusicButton } from '../MusicButton';
import { musicControl } from '../musicControl';
import type { SongRow } from '../songRow';
import { useMusicInfo } from '../useMusicHost';
import type { ChoiceListProps } from './choice';

type Props = Pick<ChoiceListProps, 'device' | 'chosenId'> & { load: HostList['load']; onPress: (row: SongRow) => unknown };

/** Songs to choose from. A button at each plays it on the host, which chooses nothing. */
export function PlayableRows({ device, ...list }: Props) {
  const t = useText();
  const { theme } = useTheme();
  const { info, plays } = useMusicInfo(device);

  function playKey(row: SongRow, listed: readonly SongRow[]) {
    const isCurrent = !!row.id && info.id === row.id;
    const pauses = isCurrent && plays;
    return (
      <MusicButton
        label={`${t(pauses ? 'pause' : 'play')}: ${row.title}`}
        glyph={pauses ? 'music_control_pause' : 'music_control_play'}
        width={44}
        color={theme.text9}
        onPress={() => (isCurrent ? musicControl(device).togglePlay() : row.onPress(listed))}
      />
    );
  }
  return <HostRows {...list} device={device} renderEnd={playKey} />;
}
