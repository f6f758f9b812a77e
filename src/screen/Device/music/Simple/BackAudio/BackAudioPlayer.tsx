import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { toast } from '#/common/overlay/toast';
import { checkParseJson, checkTrueOrFalse } from '#/core/format/check';
import { getDeviceFunValMap, type FunValMap } from '#/core/home/values';
import { sendLargeCommand } from '#/core/music/hostRequests';
import { sourceOf } from '#/device/music';
import { firstText, type Song } from '#/device/musicInfo';
import { useText, type TextKey } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../colors';
import { toastResult } from '../../library/change';
import { chooseSheet } from '../../library/chooseSheet';
import { MusicButton } from '../../MusicButton';
import { MusicVolumeModal } from '../../MusicVolumeModal';
import { MusicColumn } from '../../nowPlaying/MusicColumn';
import { NowPlayingPage } from '../../nowPlaying/NowPlayingPage';
import { QueueButton } from '../../queue/QueueButton';
import { songsIn } from '../../songRow';
import { useFunPicker } from '../../useFunPicker';
import { useMusicInfo } from '../../useMusicHost';
import { useRouteHost } from '../../useRouteHost';
import { HostPlayer } from '../player/HostPlayer';
import { backAudioEffects, backAudioInputs, backAudioSources } from '../player/players';
import { PlayerTop } from '../player/PlayerTop';

const INPUTS = ['localAux', 'localFm'];

const favouriteLists = {
  request: { type: 'favorite' },
  parse: (content: string) => songsIn(checkParseJson(content).playList),
  old: true,
  fresh: true,
};

const mediaIn = (values: FunValMap): Song => checkParseJson(checkParseJson(values.currentmusic).media);

/** The now-playing page of an older BackAudio host. Nothing but the time can be changed while the host is off. */
export default function BackAudioPlayer({ params: { deviceId } }: { params: ParamsOf<'BackAudioPlayer'> }) {
  const t = useText();
  const { theme } = useTheme(colors);
  const device = useRouteHost(deviceId);
  const { values, info } = useMusicInfo(device);
  const source = useFunPicker(device, 'source', t('select_source'), backAudioInputs(t));
  const effect = useFunPicker(device, 'soundeffects', t('combined_sound_effects_select'), backAudioEffects(t));
  const sourceName = backAudioSources(t)[sourceOf(values)] ?? '';
  const off = !checkTrueOrFalse(values.switch);
  const whenOn = (act: () => unknown) => () => {
    if (off) toast(t('device_not_open_tip'));
    else act();
  };

  /** Gives the song that plays back to the host. The song may change while the user chooses. */
  const send = (funNo: 'download' | 'musiclistop', command: object, done: TextKey) =>
    toastResult(sendLargeCommand(deviceId, funNo, command), done);
  function download() {
    const media = mediaIn(getDeviceFunValMap(deviceId));
    if ((firstText(media, 'mediaSrc') || 'cloudMusic') !== 'cloudMusic') return toast(t('cloud_music_download'));
    return Object.keys(media).length > 0 ? send('download', { media }, 'downloading') : undefined;
  }
  async function collect() {
    const media = mediaIn(getDeviceFunValMap(deviceId));
    if (firstText(media, 'mediaSrc') === 'cloudNews') return toast(t('unable_to_collect_news'));
    if (Object.keys(media).length === 0) return undefined;
    const list = await chooseSheet(deviceId, 'collect_to_playlist', favouriteLists, { id: 'playListId', name: 'playListName' });
    return list && send('musiclistop', { type: 'addFavoriteMedia', media, listId: String(list.id) }, 'add_success');
  }

  const top = <PlayerTop source={sourceName} onPress={whenOn(source.pick)} />;
  const isInput = INPUTS.includes(firstText(mediaIn(values), 'mediaSrc'));
  return (
    <NowPlayingPage cover={isInput ? '' : info.imgItem} title={device.name ?? ''}>
      {isInput ? (
        <MusicColumn top={top} stage={<InputView name={sourceName} />} />
      ) : (
        <HostPlayer
          device={device}
          off={off}
          top={top}
          tools={
            <Tools>
              <MusicButton label={t('download')} glyph="music_download" width={52} color={theme.onCover} onPress={whenOn(download)} />
              <MusicButton label={t('collect')} glyph="music_add_list" width={52} color={theme.onCover} onPress={whenOn(collect)} />
              <MusicButton
                label={`${t('sound_effects')}, ${effect.name}`}
                glyph="music_audio"
                width={52}
                color={theme.onCover}
                onPress={whenOn(effect.pick)}
              />
            </Tools>
          }
          end={<QueueButton device={device} color={theme.onCover} />}
        />
      )}
      <MusicVolumeModal device={device} />
    </NowPlayingPage>
  );
}

function Tools({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return <View style={styles.tools}>{children}</View>;
}

/** A radio tuner or a line input has no song, only a name. */
function InputView({ name }: { name: string }) {
  const styles = useStyles();
  return (
    <View style={styles.input}>
      <View style={styles.plate}>
        <CommonImage name="panel/music/input_source" fills fit="contain" />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </View>
      <CommonImage name="panel/music/input_wave" style={styles.wave} />
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tools: { height: size(100), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  input: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: size(60) },
  plate: { width: size(560), height: size(360), alignItems: 'center', justifyContent: 'flex-end' },
  name: { maxWidth: '80%', paddingBottom: size(70), fontSize: size(56), fontWeight: '500', color: theme.onCoverSub },
  wave: { width: size(560), height: size(160) },
}));
