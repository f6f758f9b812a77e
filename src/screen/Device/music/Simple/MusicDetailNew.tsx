import { HeaderRightButton } from '#/common/page/HeaderButtons';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { MusicColumn } from '../nowPlaying/MusicColumn';
import { NowPlayingPage } from '../nowPlaying/NowPlayingPage';
import { PlayerAction } from '../nowPlaying/PlayerAction';
import { Progress } from '../nowPlaying/Progress';
import { SongWords } from '../nowPlaying/SongWords';
import { Turntable } from '../nowPlaying/Turntable';
import { useMusicInfo } from '../useMusicHost';
import { useRouteHost } from '../useRouteHost';

/** The now-playing page of a Hope or MiYue host. */
export default function MusicDetailNew({ params: { deviceId } }: { params: ParamsOf<'MusicDetailNew'> }) {
  const t = useText();
  const { theme } = useTheme(colors);
  const device = useRouteHost(deviceId);
  const { info, moves } = useMusicInfo(device);
  const settings = (
    <HeaderRightButton
      iconName="common_setting_new"
      text={t('setting')}
      color={theme.onCover}
      onPress={() => goTo('DeviceSetting', { deviceId })}
    />
  );
  return (
    <NowPlayingPage cover={info.imgItem} title={device.name ?? ''} headerRight={settings}>
      <MusicColumn stage={<Turntable cover={info.imgItem} plays={moves} />}>
        <SongWords title={info.title} singer={info.singer} />
        <Progress device={device} />
        <PlayerAction device={device} />
      </MusicColumn>
    </NowPlayingPage>
  );
}
