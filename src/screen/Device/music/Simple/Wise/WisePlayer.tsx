import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { CommonImage } from '#/common/display/CommonImage';
import { Lottie } from '#/common/display/Lottie';
import { Slider } from '#/common/slider/Slider';
import { applyWrites } from '#/core/home/control';
import { useFun } from '#/core/home/useFun';
import { getDeviceFunValMap } from '#/core/home/values';
import { sourceOf } from '#/device/music';
import { changeZone, zonesOf } from '#/device/musicVolume';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../../colors';
import { MusicButton } from '../../MusicButton';
import { musicControl } from '../../musicControl';
import { MusicVolumeModal } from '../../MusicVolumeModal';
import { MusicColumn } from '../../nowPlaying/MusicColumn';
import { NowPlayingPage } from '../../nowPlaying/NowPlayingPage';
import { PlayerAction } from '../../nowPlaying/PlayerAction';
import { Progress } from '../../nowPlaying/Progress';
import { SongWords } from '../../nowPlaying/SongWords';
import { useFunPicker } from '../../useFunPicker';
import { useMusicInfo } from '../../useMusicHost';
import { useRouteHost } from '../../useRouteHost';
import { wiseEffects, wiseSources } from '../player/players';
import { PlayerTop } from '../player/PlayerTop';

const RANGE = { min: 0, max: 15, step: 1 };

/** The now-playing page of a Wise host, with a volume for each of its zones. */
export default function WisePlayer({ params: { deviceId } }: { params: ParamsOf<'WisePlayer'> }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const device = useRouteHost(deviceId);
  const { values, info, plays, moves } = useMusicInfo(device);
  const names = wiseSources(t);
  const source = useFunPicker(device, 'source', t('audio_source_selection'), names);
  const effect = useFunPicker(device, 'soundeffects', t('combined_sound_effects_select'), wiseEffects(t));
  const volume = useFun(device, 'vol');
  // Until it tells its source, it plays what it keeps itself.
  const isLocal = sourceOf(values) <= 0;
  const stage = (
    <View style={styles.stage}>
      {plays && isLocal ? (
        <Lottie name="sound-bars" paused={!moves} style={styles.bars} />
      ) : (
        <CommonImage name="panel/music/play_state_off" style={styles.bars} />
      )}
      {isLocal ? <SongWords title={info.title} singer={info.singer} /> : null}
    </View>
  );
  return (
    <NowPlayingPage cover={info.imgItem} title={device.name ?? ''}>
      <MusicColumn top={<PlayerTop source={names[Math.max(0, sourceOf(values))] ?? ''} onPress={source.pick} />} stage={stage}>
        {isLocal ? (
          <>
            <Progress device={device} />
            <PlayerAction
              device={device}
              end={
                <MusicButton
                  label={`${t('sound_effects')}, ${effect.name}`}
                  glyph="music_audio"
                  width={56}
                  color={theme.onCover}
                  onPress={effect.pick}
                />
              }
            />
          </>
        ) : null}
        <Level name={t('vol')} value={volume.number} onSend={musicControl(device).changeVolume} />
        <Zones device={device} />
      </MusicColumn>
      <MusicVolumeModal device={device} />
    </NowPlayingPage>
  );
}

function Level({ name, value, onSend }: { name: string; value: number; onSend: (level: number) => void }) {
  const styles = useStyles();
  const { theme } = useTheme(colors);
  const [dragged, setDragged] = useState<number>();
  return (
    <View style={styles.level}>
      <Text numberOfLines={1} style={styles.label}>
        {name}
      </Text>
      <View style={styles.slider}>
        <Slider
          name={name}
          value={value}
          range={RANGE}
          fillColor={theme.onCoverFill}
          restColor={theme.onCoverRest}
          onPreview={setDragged}
          onSend={(level) => {
            setDragged(undefined);
            onSend(level);
          }}
        />
      </View>
      <Text style={styles.number}>{dragged ?? value}</Text>
    </View>
  );
}

function Zones({ device }: { device: DeviceRecord }) {
  const styles = useStyles();
  const volumes = zonesOf(useFun(device, 'regionvol').value);
  const [picked, setPicked] = useState<string>();
  const names = Object.keys(volumes);
  const zone = picked !== undefined && picked in volumes ? picked : names[0];
  if (zone === undefined) return null;
  return (
    <>
      <HorizontalScroll role="radiogroup" style={styles.zones} contentContainerStyle={styles.chips}>
        {names.map((name) => (
          <Press
            key={name}
            role="radio"
            aria-checked={name === zone}
            style={[styles.chip, name === zone && styles.chosen]}
            onPress={() => setPicked(name)}
          >
            <Text style={[styles.zone, name === zone && styles.chosenZone]}>{name}</Text>
          </Press>
        ))}
      </HorizontalScroll>
      <Level
        name={zone}
        value={volumes[zone] ?? 0}
        onSend={(level) => applyWrites(device.uuid, changeZone(getDeviceFunValMap(device.uuid), zone, level))}
      />
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: size(40) },
  bars: { width: size(120), height: size(120) },
  level: { height: size(88), paddingHorizontal: size(20), flexDirection: 'row', alignItems: 'center', gap: size(16) },
  label: { width: size(160), fontSize: size(26), color: theme.onCover },
  slider: { flex: 1 },
  number: { width: size(44), textAlign: 'right', fontSize: size(26), fontVariant: ['tabular-nums'], color: theme.onCover },
  zones: { flexGrow: 0, marginTop: size(20) },
  chips: { paddingHorizontal: size(20), gap: size(20) },
  chip: {
    minHeight: size(64),
    paddingHorizontal: size(30),
    justifyContent: 'center',
    borderRadius: size(32),
    backgroundColor: theme.onCoverRest,
  },
  chosen: { backgroundColor: theme.onCover },
  zone: { fontSize: size(26), color: theme.onCover },
  chosenZone: { color: theme.valueColor },
}));
