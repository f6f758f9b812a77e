import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { isMoving } from '#/device/curtain';
import { useText } from '#/locales/text';
import { useTheme } from '#/theme/theme';

/** Sizes are in design units. */
export type DiscLook = { diameter: number; glyphSize: number; ink: string; fill?: string; shadow?: string };

type DiscProps = DiscLook & { glyph: GlyphName; label: string; current?: boolean; disabled?: boolean; onPress: () => void };

/** A glyph on a disc that sends a command. */
export function DiscButton({ glyph, label, diameter, glyphSize, ink, fill, shadow, current, disabled, onPress }: DiscProps) {
  const { size } = useTheme();
  const disc = { width: size(diameter), height: size(diameter), borderRadius: size(diameter), backgroundColor: fill, boxShadow: shadow };
  return (
    <Press
      aria-label={label}
      aria-current={current}
      disabled={disabled}
      activeOpacity={0.5}
      hitSlop={size(14)}
      style={[disc, { alignItems: 'center', justifyContent: 'center', opacity: disabled ? 0.4 : 1 }]}
      onPress={() => onPress()}
    >
      <AppIcon name={glyph} size={size(glyphSize)} color={ink} />
    </Press>
  );
}

const labels = { open: 'move_open', pause: 'pause', close: 'move_close' } as const;

type Move = keyof typeof labels;

export type MoveGlyphs = readonly (readonly [Move, GlyphName])[];

type Props = {
  /** In the order in which they are drawn. */
  glyphs: MoveGlyphs;
  look: DiscLook;
  /** The button of this `status` value gets another look. */
  highlight?: { status: string } & Partial<DiscLook>;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onMove: (move: Move) => void;
};

/** The open, pause and close buttons of a curtain, window or door. They are spread over a row unless `style` says otherwise. */
export function MoveButtons({ glyphs, look, highlight, disabled, style, onMove }: Props) {
  const t = useText();
  return (
    <View style={[{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }, style]}>
      {glyphs.map(([move, glyph]) => {
        const current = highlight && isMoving(highlight.status, move);
        return (
          <DiscButton
            key={move}
            {...look}
            {...(current && highlight)}
            glyph={glyph}
            label={t(labels[move])}
            current={current}
            disabled={disabled}
            onPress={() => onMove(move)}
          />
        );
      })}
    </View>
  );
}
