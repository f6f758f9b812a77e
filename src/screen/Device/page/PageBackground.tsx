import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonImage } from '#/common/display/CommonImage';
import { halo } from '#/common/display/halo';
import { Lottie } from '#/common/display/Lottie';
import { useTransitionStyle } from '#/common/button/useTransitionStyle';
import type { PictureName } from '#/img/picture';
import { gradient } from '#/platform/gradient';
import { MotionView } from '#/platform/motion';
import { CategoryEnum } from '#/service/kinds';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { useIsLow, useIsWide, useScreenScale, useZoom } from '#/theme/useScreenScale';
import { AirLayers } from './AirLayers';
import { BehindOutlet } from './Behind';
import { useMayMove, usePageDevice } from './context';
import type { Background } from './GifConfig';

type Props = { entry?: Background; picture?: PictureName; /** Its panel is in front. */ shown: boolean };

/** After this time the page has slid in. The animation's player would disturb the slide. */
const SLIDE_MS = 600;

/** All that a panel has put behind the page. */
export function PageBackground({ entry, picture, shown }: Props) {
  const styles = useStyles();
  const glide = useTransitionStyle(300);
  const mayMove = useMayMove();
  const [slidIn, setSlidIn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSlidIn, SLIDE_MS, true);
    return () => clearTimeout(timer);
  }, []);
  return (
    <MotionView aria-hidden style={[styles.layer, glide, { opacity: shown ? 1 : 0 }]}>
      {picture ? <Picture name={picture} /> : null}
      {entry ? <Tone entry={entry} /> : null}
      {entry?.color ? <AirLayers moving={shown && mayMove && (entry.running ?? !!entry.gif)} /> : null}
      {entry && shown && slidIn ? <Animation entry={entry} /> : null}
      <BehindOutlet />
    </MotionView>
  );
}

function Picture({ name }: { name: PictureName }) {
  const styles = useStyles();
  const { size } = useTheme();
  const { top } = useSafeAreaInsets();
  const { categoryId, pageType } = usePageDevice();
  const banded = categoryId === CategoryEnum.curtain || pageType === 'hue_sync';
  return (
    <>
      {categoryId === CategoryEnum.curtain ? <WindowView name={name} /> : <CommonImage name={name} fills />}
      {banded ? <View style={[styles.band, { height: size(176) + top }]} /> : null}
    </>
  );
}

/**
 * Cropped evenly on a wide screen, the view's sun or moon would stand behind the title instead of the window. The view for a low window is
 * twice as wide, for there the window has only the left half.
 */
function WindowView({ name }: { name: PictureName }) {
  const { size } = useTheme();
  const { screenWidth, top } = useScreenScale();
  const windowMiddle = top + size(176 + 340 * useZoom());
  const scale = screenWidth / (useIsLow() ? 1500 : 750);
  const place = { width: screenWidth, top: windowMiddle - 566 * scale, height: 1624 * scale };
  return <CommonImage name={name} fills style={useIsWide() && place} />;
}

/** On a tablet the main picture or dial of a page is larger, and so is what lies behind it. */
function useZoomed() {
  const { size } = useTheme();
  const zoom = useZoom();
  return (units: number) => size(units * zoom);
}

function Tone({ entry: { color, deep } }: { entry: Background }) {
  const side = useZoomed()(1300);
  const styles = useStyles();
  const { scheme } = useTheme();
  if (!color) return null;
  return (
    <View style={[styles.layer, gradient(`linear-gradient(180deg, ${color[scheme].join(', ')})`)]}>
      {deep ? <View style={[styles.pool, halo(deep), { width: side, height: side, opacity: scheme === 'dark' ? 0.36 : 0.5 }]} /> : null}
    </View>
  );
}

function Animation({ entry: { gif, noLoop, style, posStyle } }: { entry: Background }) {
  const styles = useStyles();
  const size = useZoomed();
  const mayMove = useMayMove();
  if (!gif) return null;
  const height = style?.height ?? 600;
  const width = style?.aspectRatio ? height * style.aspectRatio : 750;
  const top = posStyle?.top ?? 0;
  return (
    <Lottie
      name={gif}
      loop={!noLoop}
      paused={!mayMove}
      style={[styles.animation, { top: typeof top === 'number' ? size(top) : top, width: size(width), height: size(height) }]}
    />
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  layer: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  band: { backgroundColor: theme.backgroundBand },
  pool: { position: 'absolute', alignSelf: 'center', top: size(70) },
  animation: { position: 'absolute', alignSelf: 'center' },
}));
