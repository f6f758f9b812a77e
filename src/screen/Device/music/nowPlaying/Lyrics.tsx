import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { lineAt, type LyricLine } from '#/device/lyrics';
import { useText } from '#/locales/text';
import { useTextScale } from '#/platform/textSize';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { useClock } from './Playback';
import { useLocalAutoScroll } from './useLocalAutoScroll';

const LINE = 80;

/** From one line to the next. */
const useStep = () => useTheme().size(LINE) * useTextScale();

/** For so many ms after a scroll of our own, scroll events are not the user's. */
const OWN_SCROLL = 600;

type Props = { lines: readonly LyricLine[]; loading: boolean; onClose: () => void };

/** The words of the song, with the line that is sung now in the middle. A tap anywhere closes them. */
export function Lyrics({ lines, loading, onClose }: Props) {
  const t = useText();
  const styles = useStyles();
  const step = useStep();
  const { elapsed, dragging } = useClock();
  const [height, setHeight] = useState(0);
  const [current, setCurrent] = useState(() => lineAt(lines, elapsed));
  const next = dragging ? current : lineAt(lines, elapsed);
  if (next !== current) setCurrent(next);

  const list = useRef<ScrollView>(null);
  const ownUntil = useRef(0);
  const { localAutoScroll: follows, onScroll } = useLocalAutoScroll({ autoScroll: true, autoScrollAfterUserScroll: 2000 });
  function scrollToLine(animated: boolean) {
    ownUntil.current = Date.now() + OWN_SCROLL;
    list.current?.scrollTo({ y: Math.max(0, next) * step, animated });
  }
  const jump = useEffectEvent(() => scrollToLine(false));
  const glide = useEffectEvent(() => scrollToLine(true));
  useEffect(() => {
    if (height > 0) jump();
  }, [height]);
  useEffect(() => {
    if (follows) glide();
  }, [follows, next]);

  const space = <View style={{ height: height / 2 }} />;
  const note = loading ? t('lrc_loading') : lines.length === 0 && t('no_lyrics_available');
  return (
    <View style={styles.view} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <ScrollView
        ref={list}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={40}
        onScroll={() => Date.now() > ownUntil.current && onScroll()}
      >
        <Press aria-label={t('lyrics')} aria-expanded activeOpacity={1} onPress={onClose}>
          {space}
          {note ? <Text style={styles.line}>{note}</Text> : <Lines lines={lines} current={next} />}
          {space}
        </Press>
      </ScrollView>
    </View>
  );
}

function Lines({ lines, current }: { lines: readonly LyricLine[]; current: number }) {
  const styles = useStyles();
  const height = useStep();
  return lines.map(({ content }, index) => (
    <Text
      key={index}
      numberOfLines={2}
      aria-current={index === current}
      style={[styles.line, { height }, index === current && styles.current]}
    >
      {content}
    </Text>
  ));
}

const useStyles = makeStyles(colors, (theme, size) => ({
  view: { flex: 1, marginVertical: size(30) },
  line: { textAlign: 'center', fontSize: size(28), lineHeight: size(38), color: theme.onCoverSub },
  current: { fontWeight: '500', color: theme.onCover },
}));
