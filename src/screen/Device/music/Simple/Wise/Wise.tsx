import { Text } from 'react-native';
import { applyWrites, type Write } from '#/core/home/control';
import { usePages } from '#/core/loading/usePages';
import { checkParseInt } from '#/core/format/check';
import { ServiceApi } from '#/core/request/ServiceApi';
import { firstText, type Song } from '#/device/musicInfo';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { MusicPlayerBar } from '../../MusicPlayerBar';
import { MusicVolumeModal } from '../../MusicVolumeModal';
import { SongList } from '../../SongList';
import { songsIn, type SongRow } from '../../songRow';
import { useStartedHost } from '../../useMusicHost';

const PAGE_SIZE = 100;
const LOCAL = 0;

/** The page of a Wise host: the music that it keeps. */
export default function Wise() {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();
  const deviceId = device.uuid;
  useStartedHost(device);

  async function load(pageNo: number) {
    const { code, obj } = await ServiceApi.getLocalMusicList({ deviceId, pageNo, pageSize: PAGE_SIZE });
    if (code !== '200') throw new Error('The list did not load.');
    const { list, total } = Object(obj) as Song;
    const items = songsIn(list).map((song): SongRow => {
      const id = firstText(song, 'uuid');
      const writes: Write[] = [
        { funNo: 'source', value: LOCAL },
        { funNo: 'musicselect', value: id },
      ];
      return {
        id,
        title: firstText(song, 'musicName'),
        subtitle: firstText(song, 'artistName'),
        cover: '',
        round: true,
        onPress: () => applyWrites(deviceId, writes),
      };
    });
    return { items, more: pageNo * PAGE_SIZE < checkParseInt(total) };
  }
  const pages = usePages(load, [deviceId]);
  return (
    <>
      <SongList
        endNote
        pages={pages}
        above={
          <Text role="heading" style={styles.heading}>
            {t('local_music')}
          </Text>
        }
      />
      <MusicPlayerBar device={device} />
      <MusicVolumeModal device={device} />
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  heading: { paddingHorizontal: size(40), paddingVertical: size(20), fontSize: size(30), fontWeight: '500', color: theme.title },
}));
