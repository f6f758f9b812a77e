import type { ReactNode } from 'react';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { askText } from '#/common/overlay/askText';
import { onDemand } from '#/common/page/onDemand';
import { applyWrites } from '#/core/home/control';
import { playerTabs, type PlayerTab } from '#/device/playerPanel';
import { useText, type TextKey } from '#/locales/text';
import { toFunKey } from '#/service/funKey';
import { useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { GlyphTabs } from '../kit/GlyphTabs';
import { colors } from '../kit/keys/colors';
import { pickFunValue } from '../kit/pickFunValue';
import { ShortcutPage } from '../kit/shortcuts/ShortcutPage';
import { ShortcutProvider } from '../kit/shortcuts/Shortcuts';
import { FilmSync } from './FilmSync';
import { InstalledApps, useInstalledApps } from './InstalledApps';
import { PlaybackKeys } from './PlaybackKeys';
import { PlayerControlPad } from './PlayerControlPad';
import { PlayerNumPad } from './PlayerNumPad';
import { PlayingCard } from './PlayingCard';
import { usePlayerVolume } from './shared/usePlayerVolume';
import { VideoPlayerBar } from './shared/VideoPlayerBar';
import { VideoVolumeModal } from './shared/VideoVolumeModal';
import { chooseSubtitle } from './subtitles';
import { TeliFiles } from './TeliFiles';
import { TeliFunctionGrid, TeliLoopGrid } from './TeliGrids';

const MAX_LETTERS = 100;

const MovieLibrary = onDemand(async () => (await import('#/screen/Films/shared/MovieLibrary')).MovieLibrary);
const ResourceLists = onDemand(async () => (await import('#/screen/Films/shared/ResourceLists')).ResourceLists);
const PosterWall = onDemand(async () => (await import('#/screen/Films/shared/PosterWall')).PosterWall);

const faces: Record<PlayerTab, { name: TextKey; glyph: GlyphName }> = {
  movies: { name: 'movie', glyph: 'video_list' },
  resources: { name: 'movie', glyph: 'video_list' },
  posters: { name: 'movie', glyph: 'video_list' },
  control: { name: 'remote_control', glyph: 'video_control' },
  numbers: { name: 'key_numbers', glyph: 'video_num' },
  film: { name: '播放中', glyph: 'video_playing' },
  playback: { name: '播放中', glyph: 'video_playing' },
  functions: { name: 'remote_control', glyph: 'video_control' },
  loops: { name: 'combined_loop_play', glyph: 'video_func' },
  files: { name: 'play_designated_file', glyph: 'video_file' },
};

/** The page of every video player. Which pages it has is a table of `device/playerPanel.ts`. */
export default function Video() {
  const t = useText();
  const device = usePageDevice();
  const volume = usePlayerVolume(device);
  const installed = useInstalledApps();

  async function sendMessage() {
    const message = await askText({
      title: t('send_message'),
      placeholder: t('please_enter_message_content'),
      okText: t('ok1'),
      maxLength: MAX_LETTERS,
      moreLines: true,
      closeOnBackdrop: true,
    });
    if (message !== undefined) applyWrites(device.uuid, [{ funNo: 'NOTIFYMSG', value: message }]);
  }

  const pickValue = ({ btnKey, btnName }: { btnKey: string; btnName: string }) =>
    void pickFunValue(device, toFunKey(btnKey), t('select_named', { name: btnName }));
  const open = {
    app: installed.open,
    NOTIFYMSG: () => void sendMessage(),
    inputsource: pickValue,
    application_list: pickValue,
    ...(device.pageType === 'aimei_player' && { swithsublist: () => void chooseSubtitle(device.uuid) }),
  };
  const withShortcuts = (content: ReactNode) => (
    <ShortcutPage rules="player" open={open}>
      {content}
    </ShortcutPage>
  );

  const volumeKey = volume.hasVolFunVal ? <VolumeKey onPress={() => volume.setVisible(true)} /> : null;
  const pages: Record<PlayerTab, () => ReactNode> = {
    movies: () => <MovieLibrary player={device} />,
    resources: () => <ResourceLists player={device} />,
    posters: () => <PosterWall player={device} />,
    control: () => withShortcuts(<PlayerControlPad>{volumeKey}</PlayerControlPad>),
    numbers: () => withShortcuts(<PlayerNumPad />),
    film: () => withShortcuts(<PlayingCard />),
    playback: () => withShortcuts(<PlaybackKeys />),
    functions: () => withShortcuts(<TeliFunctionGrid />),
    loops: () => withShortcuts(<TeliLoopGrid />),
    files: () => withShortcuts(<TeliFiles />),
  };
  const names = playerTabs(device);
  const tabs = names.map((tab) => ({ ...faces[tab], name: t(faces[tab].name), page: pages[tab] }));

  return (
    <ShortcutProvider>
      <GlyphTabs tabs={tabs}>
        <VideoPlayerBar device={device} />
      </GlyphTabs>
      {names.includes('film') ? <FilmSync /> : null}
      <VideoVolumeModal volume={volume} />
      <InstalledApps {...installed.sheet} />
    </ShortcutProvider>
  );
}

function VolumeKey({ onPress }: { onPress: () => void }) {
  const t = useText();
  const { theme, size } = useTheme(colors);
  return (
    <Press aria-label={t('vol')} hitSlop={size(14)} onPress={onPress}>
      <AppIcon name="power_amplifier_vol" size={size(60)} color={theme.keyGlyph} />
    </Press>
  );
}
