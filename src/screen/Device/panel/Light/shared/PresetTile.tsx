import type { ReactNode } from 'react';
import { View, type AccessibilityActionEvent, type StyleProp, type ViewStyle } from 'react-native';
import { Press } from '#/common/button/Press';
import { FittingText } from '#/common/display/FittingText';
import { tempToRgb } from '#/core/format/color';
import type { LightPreset } from '#/device/lightPreset';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { colors } from '../colors';

/** A long press, which a screen reader offers by its name. */
export const editable = (label: string, edit: () => void) => ({
  onLongPress: edit,
  accessibilityActions: [{ name: 'longpress', label }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => nativeEvent.actionName === 'longpress' && edit(),
});

/** Lays six tiles out: in one row, or in two rows of three. */
export function PresetTiles({ grid = false, children }: { grid?: boolean; children: ReactNode }) {
  const styles = useStyles();
  return <View style={[styles.tiles, grid && styles.wrapping]}>{children}</View>;
}

type Props = {
  preset: Pick<LightPreset, 'temp' | 'btnName'>;
  grid?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** Without it the tile is only to be looked at. */
  onEdit?: () => void;
};

/** The colour of a preset's light, and its name. */
export function PresetTile({ preset, grid = false, style, onPress, onEdit }: Props) {
  const styles = useStyles();
  const t = useText();
  const frame = [styles.tile, grid ? styles.wide : styles.tall, style];
  const face = (
    <>
      <View style={[styles.swatch, { backgroundColor: tempToRgb(preset.temp, true) }]} />
      <FittingText style={[styles.name, grid && styles.beside]}>{preset.btnName}</FittingText>
    </>
  );
  if (!onEdit) return <View style={frame}>{face}</View>;
  return (
    <Press style={frame} onPress={() => onPress?.()} {...editable(t('light_preset_edit'), onEdit)}>
      {face}
    </Press>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  tiles: { flexDirection: 'row', justifyContent: 'space-between', rowGap: size(20) },
  wrapping: { flexWrap: 'wrap' },
  tile: { alignItems: 'center', backgroundColor: theme.presetTile, boxShadow: theme.cardShadow },
  tall: { width: size(102), height: size(160), paddingTop: size(26), gap: size(16), borderRadius: size(30) },
  wide: { width: '31.8%', height: size(102), paddingHorizontal: size(20), flexDirection: 'row', gap: size(14), borderRadius: size(24) },
  // The rim keeps cold white apart from a white tile.
  swatch: { width: size(60), height: size(60), borderRadius: size(16), boxShadow: `inset 0 0 0 1px ${theme.swatchRim}` },
  name: { maxWidth: '94%', fontSize: size(20), color: theme.subTitleTextColor },
  beside: { flex: 1, fontSize: size(24) },
}));
