import { Text, View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { AppIcon } from '#/common/display/AppIcon';
import { BasePage } from '#/common/page/BasePage';
import { Slider } from '#/common/slider/Slider';
import { useFun } from '#/core/home/useFun';
import { getCurFunValName } from '#/device/funs';
import { sourceOf } from '#/device/music';
import { musicKind, type MusicKind } from '#/device/musicKinds';
import { isMuted, volumeOf, volumeRange } from '#/device/musicVolume';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { makeStyles, useTheme } from '#/theme/theme';
import { MusicButton } from '../MusicButton';
import { MusicVolumeModal } from '../MusicVolumeModal';
import { useMusicInfo, useStartedHost } from '../useMusicHost';
import { useRouteHost } from '../useRouteHost';

type Radio = {
  /** The values of `source` with stations to step through. */
  stepping: readonly number[];
  /** Those whose title begins with a frequency. */
  tuners: readonly number[];
  /** The header names the source, not what plays. */
  namesSource?: true;
};

const radios: Partial<Record<MusicKind['song'], Radio>> = {
  backAudioNew: { stepping: [10, 11], tuners: [10, 11], namesSource: true },
  yodar: { stepping: [1, 3], tuners: [1] },
};

/** What a host plays from a source without songs: a radio, or a sound that it only passes through. */
export default function RadioDetail({ params: { deviceId } }: { params: { deviceId: string } }) {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const device = useRouteHost(deviceId);
  const control = useStartedHost(device);
  const { values, info } = useMusicInfo(device);
  const { stepping = [], tuners = [], namesSource } = radios[musicKind(device).song] ?? {};
  const source = sourceOf(values);
  const steps = stepping.includes(source);
  const range = { ...volumeRange(device, 255), step: useFun(device, 'vol').step };

  function setVolume(level: number) {
    if (isMuted(device, values)) control.changeMute(false);
    control.changeVolume(Math.trunc(level));
  }

  return (
    <BasePage
      headerTitle={namesSource ? getCurFunValName(device, 'source', source) : info.title}
      headerRight={[{ text: t('setting'), iconName: 'common_setting_new', onPress: () => goTo('VoiceSetting', { deviceId }) }]}
    >
      <View style={styles.middle}>
        <View style={styles.record}>
          <CommonImage name="panel/music/disc_dark" fills />
          {tuners.includes(source) ? (
            <Text allowFontScaling={false} numberOfLines={1} style={styles.frequency}>
              {info.title.split(' ')[0]}
            </Text>
          ) : null}
        </View>
      </View>
      <View style={styles.row}>
        {steps ? (
          <MusicButton
            label={t('previous_song')}
            glyph="muisc_back"
            width={80}
            color={theme.textDefault}
            onPress={() => control.prevOrNext('prev')}
          />
        ) : null}
        <Text numberOfLines={1} style={styles.title}>
          {info.title}
        </Text>
        {steps ? (
          <MusicButton
            label={t('next_song')}
            glyph="music_foward"
            width={80}
            color={theme.textDefault}
            onPress={() => control.prevOrNext('next')}
          />
        ) : null}
      </View>
      <View style={styles.volume}>
        <AppIcon name="mine_voice_add" size={size(50)} color={theme.textDefault} />
        <View style={styles.slider}>
          <Slider name={t('vol')} value={volumeOf(device, values)} range={range} onSend={setVolume} />
        </View>
      </View>
      <MusicVolumeModal device={device} />
    </BasePage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  record: { width: size(580), height: size(580), alignItems: 'center', justifyContent: 'center' },
  frequency: { maxWidth: size(340), fontSize: size(100), fontWeight: '500', color: theme.textDefault },
  row: {
    width: size(550),
    minHeight: size(88),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { flex: 1, maxWidth: size(380), marginHorizontal: 'auto', textAlign: 'center', fontSize: size(32), color: theme.textDefault },
  volume: { marginTop: size(40), marginBottom: size(200), alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: size(20) },
  slider: { width: size(600) },
}));
