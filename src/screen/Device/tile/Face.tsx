// What tiles show, each piece at its place on a card of that shape.
import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { CommonImage } from '#/common/display/CommonImage';
import { MarqueeText } from '#/common/display/MarqueeText';
import { DeviceUnitImg } from '#/img/devices';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { filament } from './filament';

type Placed = { device: DeviceRecord; shape: 'square' | 'wide' | 'low'; /** As with `Tile`. */ alarming?: boolean };

type GlyphProps = Placed & {
  name: GlyphName | undefined;
  /** Without one the glyph is grey. */
  color: string | undefined;
  opacity?: number;
};

export function TileGlyph({ device, shape, alarming, name, color, opacity = 1 }: GlyphProps) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const lit = !!color && (alarming || device.online !== false);
  return (
    <AppIcon
      name={name}
      size={size(60)}
      color={lit ? color : theme.iconFalseColor}
      style={[styles.sign, styles[`${shape}Sign`]]}
      motion={[filament(lit), { opacity: lit ? opacity : 1 }]}
    />
  );
}

export function TilePicture({ device, shape, name }: Placed & { name: keyof typeof DeviceUnitImg | undefined }) {
  const styles = useStyles();
  const place = [styles.sign, styles[`${shape}Sign`]];
  return <CommonImage name={name && DeviceUnitImg[name]} style={[place, device.online === false && styles.unreachable]} />;
}

/** How wide the words may be, in design units. */
const wordsWidth = { square: 290, wide: 430, low: 270 };

/** Measuring costs more than drawing, so only a line that may well be too long is measured. */
const mayOverflow = (line: string, width: number) =>
  line.split('').reduce((sum, character) => sum + (character < '\u0250' ? 14 : 26), 0) > width;

type WordsProps = Placed & {
  /** What the device does now. It follows the room's name. Only an alarm doesn't give way to "offline". */
  info?: string;
  awake?: boolean;
  /** In place of the plain name. */
  title?: ReactNode;
};

export function TileWords({ device, shape, alarming, info, awake = true, title }: WordsProps) {
  const t = useText();
  const styles = useStyles();
  const offline = device.online === false;
  const place = device.roomId || shape !== 'square' ? (device.desc ?? '') : t('未分配');
  const line = [place, (alarming || !offline) && info, offline && t('offline')].filter(Boolean).join(' · ');
  return (
    <View style={[styles.words, styles[shape]]}>
      {title ?? <TileName name={device.name} resting={(offline && !alarming) || !awake} style={styles.firm} />}
      <RunningLine style={styles.line} short={!mayOverflow(line, wordsWidth[shape])}>
        {line}
      </RunningLine>
    </View>
  );
}

/** A line of a tile that runs when it doesn't fit. It keeps its height where the words are higher than their place. */
export function RunningLine({ style, short, children }: { style: StyleProp<TextStyle>; short?: boolean; children: ReactNode }) {
  const { size } = useTheme();
  return (
    <View>
      <MarqueeText style={style} gap={size(50)} pace={50} rest={3000} short={short}>
        {children}
      </MarqueeText>
    </View>
  );
}

export function TileName({ name, resting, style }: { name: string | undefined; resting?: boolean; style?: StyleProp<TextStyle> }) {
  const styles = useStyles();
  return (
    <Text numberOfLines={1} style={[styles.name, resting && styles.resting, style]}>
      {name}
    </Text>
  );
}

const useStyles = makeStyles((theme, size) => {
  // Higher lines, of larger letters or of another script, grow to both sides.
  const words = (shape: keyof typeof wordsWidth, gap: number) => ({
    width: size(wordsWidth[shape]),
    height: size(35) + size(gap) + size(30),
    gap: size(gap),
  });
  return {
    sign: { position: 'absolute', left: size(40), width: size(60), height: size(60) },
    squareSign: { top: size(45) },
    wideSign: { top: size(40) },
    lowSign: { top: size(35) },
    words: { position: 'absolute', justifyContent: 'center' },
    square: { left: size(40), top: size(158), ...words('square', 4) },
    wide: { left: size(140), top: size(32), ...words('wide', 12) },
    low: { left: size(140), top: size(26), ...words('low', 12) },
    unreachable: { opacity: 0.5 },
    resting: { opacity: 0.75 },
    firm: { flexShrink: 0 },
    name: { flexShrink: 1, fontSize: size(28), lineHeight: size(35), fontWeight: '500', color: theme.textNameColor },
    line: {
      // An empty one keeps the name in its place.
      minHeight: size(30),
      flexShrink: 0,
      fontSize: size(24),
      lineHeight: size(30),
      fontVariant: ['tabular-nums'],
      color: theme.text9,
    },
  };
});
