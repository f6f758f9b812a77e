import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { column } from '#/common/slider/shapes';
import { SliderControl, useSliderGesture, type SliderProps } from '#/common/slider/SliderControl';
import { useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import { isMuted, volumeOf, volumeRange } from '#/device/musicVolume';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../colors';
import { MusicButton } from '../../MusicButton';
import { musicControl } from '../../musicControl';

const WIDTH = 64;
const HEIGHT = 320;

/** A host's volume as an upright slider beside its cover, with the mute button. While the host is muted only the button is shown. */
export function VolumeColumn({ device, disabled = false }: { device: DeviceRecord; disabled?: boolean }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const values = useDeviceFunValMap(device.uuid);
  const [dragged, setDragged] = useState<number>();
  const control = musicControl(device);
  const level = volumeOf(device, values);
  const muted = isMuted(device, values);
  return (
    <View style={styles.side}>
      <View style={styles.room}>
        {muted ? null : (
          <>
            <Text aria-hidden style={styles.number}>
              {dragged ?? level}
            </Text>
            <Upright
              name={t('vol')}
              value={level}
              range={{ ...volumeRange(device), step: 1 }}
              disabled={disabled}
              onPreview={setDragged}
              onSend={(next) => {
                setDragged(undefined);
                control.changeVolume(next);
              }}
            />
          </>
        )}
      </View>
      {checkHasFun(device, 'mute') ? (
        <MusicButton
          label={t('mute')}
          glyph={muted ? 'list_block_music_vol_mute' : 'list_block_music_vol_add'}
          width={48}
          color={theme.onCover}
          onPress={() => (disabled ? undefined : control.toggleMute())}
        />
      ) : null}
    </View>
  );
}

function Upright(props: SliderProps) {
  const styles = useStyles();
  const { size } = useTheme();
  const shape = column(size(HEIGHT), size(WIDTH / 2));
  const { position, detector } = useSliderGesture(props, shape, 'y', { pushed: true });
  const fill = useAnimatedStyle(() => ({ transform: [{ translateY: shape.point(position.get()).y }] }));
  return (
    <SliderControl {...props} detector={detector} style={styles.track}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.fill, fill]} />
    </SliderControl>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  side: { width: size(100), alignItems: 'center', gap: size(10) },
  room: { height: size(HEIGHT + 44), alignItems: 'center', justifyContent: 'space-between' },
  number: { fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.onCover },
  track: {
    width: size(WIDTH),
    height: size(HEIGHT),
    borderRadius: size(WIDTH / 2),
    overflow: 'hidden',
    backgroundColor: theme.onCoverRest,
  },
  fill: { backgroundColor: theme.onCoverFill },
}));
