import { Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { formatTime } from '#/core/format/time';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import type { useClipPlayer } from './useClipPlayer';

type Props = { name: string; isRecording: boolean; player: ReturnType<typeof useClipPlayer>; onReplace?: () => void };

const ARC = 2 * Math.PI * 21;

/** A clip's sound, to listen to and to replace. */
export function PlayItem({ name, isRecording, player: { isReady, playing, duration, share, togglePlay }, onReplace }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <View style={styles.row}>
      <CommonImage name={isRecording ? 'scene/record_file' : 'scene/record_link'} style={styles.picture} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name || t('unnamed')}
        </Text>
        <Text style={styles.duration}>{formatTime(Math.floor(duration))}</Text>
      </View>
      {onReplace ? (
        <Press aria-label={t('change')} hitSlop={size(20)} style={styles.button} onPress={onReplace}>
          <AppIcon name={isRecording ? 'common_voice' : 'refresh'} size={size(44)} color={theme.listTextMain} />
        </Press>
      ) : null}
      <Press
        aria-label={t(playing ? 'pause' : 'play')}
        disabled={!isReady}
        hitSlop={size(20)}
        style={[styles.button, !isReady && styles.waiting]}
        onPress={togglePlay}
      >
        <Svg width={size(48)} height={size(48)} viewBox="0 0 48 48" fill="none" strokeWidth={2} style={styles.ring}>
          <Circle cx={24} cy={24} r={23} stroke={theme.listTextMain} />
          {playing ? (
            <Circle cx={24} cy={24} r={21} stroke={theme.text9} strokeLinecap="round" strokeDasharray={[ARC * share, ARC]} />
          ) : null}
        </Svg>
        <AppIcon name={playing ? 'music_pause_small' : 'music_play_small'} size={size(28)} color={theme.listTextMain} />
      </Press>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  row: { height: size(140), paddingRight: size(30), flexDirection: 'row', alignItems: 'center', gap: size(20) },
  picture: { width: size(60), height: size(60) },
  words: { flex: 1, gap: size(6) },
  name: { fontSize: size(28), color: theme.listTextMain },
  duration: { fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.listTextSub },
  button: { width: size(48), height: size(48), marginLeft: size(20), alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.7 },
  // The arc starts at 12 o'clock.
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
}));
