import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { Slider } from '#/common/slider/Slider';
import { applyWrites } from '#/core/home/control';
import { getDeviceFunValMap, useDeviceFunValMap } from '#/core/home/values';
import { checkHasFun } from '#/device/funs';
import { isAbout } from '#/device/music';
import { playerCommand, playerPlays } from '#/device/player';
import { filmOf, filmTimeText, type Film } from '#/device/playerFilm';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import { useFunSlider } from '../kit/useFunSlider';
import { PlayerCard } from './PlayerCard';
import { useBarItem } from './shared/useBarItem';
import { chooseSubtitle } from './subtitles';
import { usePositionClock } from './usePositionClock';

/** The film that a player shows: its facts, where it stands, and how loud it is. */
export function PlayingCard() {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();
  const item = useBarItem(device);
  const film = filmOf(device, useDeviceFunValMap(device.uuid));
  if (!item || !film) {
    return (
      <PlayerCard grows style={styles.nothing}>
        <Text style={styles.facts}>{t('no_playback_task')}</Text>
      </PlayerCard>
    );
  }
  return (
    <PlayerCard grows style={styles.card}>
      {device.pageType === 'aimei_player' ? (
        <CommonImage name="common/test" uri={item.previewPoster ?? item.smallPoster} fit="cover" style={styles.poster} />
      ) : null}
      <Text numberOfLines={2} style={styles.title}>
        {item.name || t('unknown')}
      </Text>
      {item.facts ? <Text style={styles.facts}>{item.facts}</Text> : null}
      <View style={styles.position}>{film.duration > 0 ? <Position key={film.id} film={film} /> : null}</View>
      <Keys film={film} />
      <Volume />
    </PlayerCard>
  );
}

/** The only part that the clock renders. */
function Position({ film }: { film: Film }) {
  const t = useText();
  const styles = useStyles();
  const { uuid } = usePageDevice();
  const [position, moveTo] = usePositionClock(film);
  function seek(seconds: number) {
    moveTo(seconds);
    applyWrites(uuid, [{ funNo: 'playpos', value: seconds * film.perSecond, hold: isAbout(seconds) }]);
  }
  return (
    <>
      <Slider
        name={t('position1')}
        said={filmTimeText(position)}
        value={position}
        range={{ min: 0, max: film.duration, step: 1 }}
        onSend={seek}
      />
      <View style={styles.times}>
        <Text style={styles.time}>{filmTimeText(position)}</Text>
        <Text style={styles.time}>{filmTimeText(film.duration)}</Text>
      </View>
    </>
  );
}

function Keys({ film }: { film: Film }) {
  const t = useText();
  const styles = useStyles();
  const device = usePageDevice();
  const plays = playerPlays(useDeviceFunValMap(device.uuid));
  const toggle = () => applyWrites(device.uuid, playerCommand(device, getDeviceFunValMap(device.uuid), 'toggle'));
  return (
    <View style={styles.keys}>
      <Key label={t('stop')} glyph="video_control_stop" onPress={() => applyWrites(device.uuid, film.stop)} />
      <Key label={t(plays ? 'pause' : 'play')} glyph={plays ? 'video_control_pause' : 'video_control_play'} onPress={toggle} />
      {checkHasFun(device, 'swithsublist') ? (
        <Key label={t('captions')} glyph="video_control_subtitle" onPress={() => void chooseSubtitle(device.uuid)} />
      ) : null}
    </View>
  );
}

function Key({ label, glyph, onPress }: { label: string; glyph: GlyphName; onPress: () => void }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  return (
    <Press aria-label={label} style={styles.key} onPress={onPress}>
      <AppIcon name={glyph} size={size(60)} color={theme.textDefault} />
    </Press>
  );
}

function Volume() {
  const t = useText();
  const styles = useStyles();
  const { theme, size } = useTheme();
  const { range, value, onSend } = useFunSlider('vol', { min: 0, max: 0 });
  const [dragged, setDragged] = useState<number>();
  const level = Math.trunc(dragged ?? value);
  return (
    <View style={styles.volume}>
      <AppIcon name="player_volume" size={size(48)} color={theme.text9} />
      <View style={styles.slider}>
        <Slider
          name={t('vol')}
          value={level}
          range={{ ...range, step: 1 }}
          onPreview={setDragged}
          onSend={(next) => {
            setDragged(undefined);
            onSend(next);
          }}
        />
      </View>
      <Text style={styles.level}>{level}</Text>
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: { paddingVertical: size(40), alignItems: 'center' },
  nothing: { alignItems: 'center', justifyContent: 'center' },
  poster: { width: size(214), height: size(300), marginBottom: size(24), borderRadius: size(20) },
  title: { paddingHorizontal: size(30), textAlign: 'center', fontSize: size(36), fontWeight: '500', color: theme.textDefault },
  facts: { marginTop: size(10), paddingHorizontal: size(30), textAlign: 'center', fontSize: size(24), color: theme.text9 },
  position: { height: size(140), alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: size(40) },
  times: { marginTop: -size(12), flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'none' },
  time: { fontSize: size(24), fontVariant: ['tabular-nums'], color: theme.text9 },
  keys: { marginBottom: size(20), flexDirection: 'row', gap: size(50) },
  volume: { alignSelf: 'stretch', paddingHorizontal: size(40), flexDirection: 'row', alignItems: 'center', gap: size(24) },
  slider: { flex: 1 },
  level: { minWidth: size(60), textAlign: 'right', fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.textDefault },
  key: { width: size(100), height: size(100), alignItems: 'center', justifyContent: 'center' },
}));
