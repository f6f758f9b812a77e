// What tiles show, each piece at its place on a card of that shape.
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AppIcon, type GlyphName } from '#/common/AppIcon';
import { CommonImage } from '#/common/CommonImage';
import { RunningText } from '#/common/RunningText';
import { checkSafeStr } from '#/core/check';
import { DeviceUnitImg } from '#/img/devices';
import { useText } from '#/locales/text';
import type { DeviceRecord } from '#/service/records';
import { makeStyles, schemeOf, useLook } from '#/theme/theme';
import { filament } from './filament';

type Placed = { device: DeviceRecord; shape: 'square' | 'wide' | 'low' };

type GlyphProps = Placed & { name: GlyphName | undefined; /** Without one it rests. */ color: string | undefined; opacity?: number };

export function TileGlyph({ device, shape, name, color, opacity = 1 }: GlyphProps) {
  const styles = useStyles();
  const { theme, size } = useLook();
  const lit = !!color && device.online !== false;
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
  return <CommonImage name={name && DeviceUnitImg[name]} style={[place, device.online === false && styles.resting]} />;
}

/** How wide the words may be, in design units. */
const room = { square: 283, wide: 430, low: 270 };

/** Measuring costs more than drawing, so only a line that may well be too long is measured. */
const mayOverflow = (line: string, width: number) => line.split('').reduce((sum, sign) => sum + (sign < '\u0250' ? 14 : 26), 0) > width;

type WordsProps = Placed & {
  /** What it does. It stands behind where it is; a device that is offline says that instead. */
  info?: string;
  awake?: boolean;
  /** In place of the plain name. */
  title?: ReactNode;
};

export function TileWords({ device, shape, info, awake = true, title }: WordsProps) {
  const t = useText();
  const styles = useStyles();
  const { size } = useLook();
  const offline = device.online === false;
  const place = device.roomId || shape !== 'square' ? checkSafeStr(device.desc) : t('未分配');
  const line = `${place} ${offline ? t('offline') : (info ?? '')}`.trim();
  return (
    <View style={[styles.words, styles[shape], !offline && !awake && styles.resting]}>
      {title ?? <TileName name={device.name} resting={offline} />}
      {mayOverflow(line, room[shape]) ? (
        <RunningText style={styles.line} gap={size(50)} pace={50} rest={3000}>
          {line}
        </RunningText>
      ) : (
        <Text numberOfLines={1} style={styles.line}>
          {line}
        </Text>
      )}
    </View>
  );
}

export function TileName({ name, resting }: { name: string | undefined; resting?: boolean }) {
  const styles = useStyles();
  return (
    <Text numberOfLines={1} style={[styles.name, resting && styles.resting]}>
      {name}
    </Text>
  );
}

const useStyles = makeStyles((theme, size) => ({
  sign: { position: 'absolute', left: size(40), width: size(60), height: size(60) },
  squareSign: { top: size(45) },
  wideSign: { top: size(40) },
  lowSign: { top: size(33) },
  words: { position: 'absolute', gap: size(3) },
  square: { left: size(40), top: size(156), width: size(room.square) },
  wide: { left: size(140), top: size(34), width: size(room.wide) },
  low: { left: size(140), top: size(29), width: size(room.low) },
  resting: { opacity: 0.5 },
  name: { flexShrink: 1, fontSize: size(28), lineHeight: size(35), fontWeight: '500', color: theme.textNameColor },
  line: {
    fontSize: size(24),
    lineHeight: size(30),
    fontVariant: ['tabular-nums'],
    color: schemeOf(theme) === 'dark' ? theme.text9 : theme.text8,
  },
}));
