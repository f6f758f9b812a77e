import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import { musicPlays, playModeOf } from '#/device/music';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { MusicButton } from '../MusicButton';
import { musicControl } from '../musicControl';
import { MusicVolumeModal } from '../MusicVolumeModal';

/** Play mode, previous, play or pause, next, and volume. A button that the host lacks leaves its place empty. */
export function PlayerAction({ device, end }: { device: DeviceRecord; /** In place of the volume. */ end?: ReactNode }) {
  const t = useText();
  const styles = useStyles();
  const color = useTheme(colors).theme.onCover;
  const values = useDeviceFunValMap(device.uuid);
  const control = musicControl(device);
  const plays = musicPlays(device, values);
  const mode = playModeOf(device, values);
  return (
    <View style={styles.row}>
      <View style={styles.end}>
        {checkHasFun(device, 'playmode') ? (
          <MusicButton
            label={t(mode?.text ?? '播放模式')}
            glyph={mode?.icon ?? (device.pageType === 'sbk' ? 'music_mode_random' : 'music_mode_loop')}
            width={56}
            color={color}
            onPress={control.togglePlayMode}
          />
        ) : null}
      </View>
      <MusicButton label={t('previous_song')} picture="panel/music/detail_prev" width={80} onPress={() => control.prevOrNext('prev')} />
      <MusicButton
        label={t(plays ? 'pause' : 'play')}
        picture={plays ? 'panel/music/detail_pause' : 'panel/music/detail_play'}
        width={100}
        onPress={control.togglePlay}
      />
      <MusicButton label={t('next_song')} picture="panel/music/detail_next" width={80} onPress={() => control.prevOrNext('next')} />
      <View style={styles.end}>
        {end === undefined ? (
          <MusicVolumeModal
            device={device}
            renderButton={(open) => <MusicButton label={t('vol')} glyph="music_detail_vol" width={56} color={color} onPress={open} />}
          />
        ) : (
          end
        )}
      </View>
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { marginTop: size(50), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  end: { width: size(88) },
}));
