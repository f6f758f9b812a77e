import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { ListSettingItem } from '#/common/list/ListSettingItem';
import { BasePage } from '#/common/page/BasePage';
import type { RightButton } from '#/common/page/HeaderButtons';
import { Slider } from '#/common/slider/Slider';
import { checkParseInt } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunMaxVal } from '#/device/funs';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { MusicButton } from '../../MusicButton';
import { musicControl } from '../../musicControl';
import { MusicPlayerBar } from '../../MusicPlayerBar';
import { MusicVolumeModal } from '../../MusicVolumeModal';
import { useFunPicker } from '../../useFunPicker';
import { useListChanges } from '../../useListChanges';
import { mediaModes } from '../player/players';

const MUSIC = 1;

const pictures = { 2: 'panel/music/music_tv', 3: 'panel/music/music_ktv' } as const;

/**
 * The library over what the host plays. While the host serves a television or a cinema, it shows that instead, and comes back as it was
 * left.
 */
export function LibraryFrame({ device, children }: { device: DeviceRecord; children: ReactNode }) {
  useListChanges(device.uuid);
  const mode = checkParseInt(useFun(device, 'media_mode').value, MUSIC);
  return (
    <>
      {mode === MUSIC ? null : <OtherMedia device={device} mode={mode} />}
      <View style={mode === MUSIC ? styles.shown : styles.hidden}>{children}</View>
      {mode === MUSIC ? <MusicPlayerBar device={device} /> : null}
      <MusicVolumeModal device={device} />
    </>
  );
}

const styles = { shown: { flex: 1 }, hidden: { display: 'none' } } as const;

type PageProps = {
  device: DeviceRecord;
  title?: string;
  customHeader?: ReactNode;
  headerRight?: readonly RightButton[];
  children: ReactNode;
};

/** A page of the library. It stays empty for any other device, which a link may name. */
export const SectionPage = ({ device, title, customHeader, headerRight, children }: PageProps) => (
  <BasePage
    showLightBg
    headerTitle={title}
    customHeader={customHeader}
    headerRight={headerRight}
    showEmpty={device.pageType !== 'backaudio'}
  >
    <LibraryFrame device={device}>{children}</LibraryFrame>
  </BasePage>
);

/** What the host does beside playing music, to choose from. */
export function MediaModeRow({ device }: { device: DeviceRecord }) {
  const t = useText();
  const names = mediaModes(t);
  const mode = useFunPicker(device, 'media_mode', t('combined_media_mode_select'), names);
  return (
    <ListSettingItem
      title={t('combined_current_media_mode')}
      value={names[checkParseInt(mode.value, MUSIC)] ?? t('backgroud_music')}
      onPress={mode.pick}
    />
  );
}

function OtherMedia({ device, mode }: { device: DeviceRecord; mode: number }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const volume = useFun(device, 'vol');
  const mute = useFun(device, 'mute');
  return (
    <>
      <Card>
        <MediaModeRow device={device} />
      </Card>
      <View style={styles.stage}>
        <CommonImage name={mode === 2 || mode === 3 ? pictures[mode] : 'panel/music/music_movie'} style={styles.picture} />
      </View>
      <Card style={styles.volume}>
        <MusicButton
          label={t('mute')}
          glyph={mute.on ? 'list_block_music_vol_mute' : 'list_block_music_vol_add'}
          width={48}
          color={theme.iconDefaultColor}
          onPress={() => mute.send(!mute.on)}
        />
        <View style={styles.slider}>
          <Slider
            name={t('vol')}
            value={mute.on ? 0 : Math.trunc(volume.number)}
            range={{ min: volume.minimum, max: getDeviceFunMaxVal(device, 'vol', 100) || 100, step: 1 }}
            disabled={mute.on}
            onSend={musicControl(device).changeVolume}
          />
        </View>
      </Card>
    </>
  );
}

const useStyles = makeStyles((_, size) => ({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: size(520), height: size(520), flexShrink: 1 },
  volume: {
    height: size(140),
    marginBottom: size(60),
    paddingHorizontal: size(20),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(10),
  },
  slider: { flex: 1 },
}));
