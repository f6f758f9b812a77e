import { View, type StyleProp, type ViewStyle } from 'react-native';
import { MotionView } from '#/platform/motion';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { AppIcon, type GlyphName } from '../display/AppIcon';
import { FittingText } from '../display/FittingText';
import { Press } from './Press';
import { useTransitionStyle } from './useTransitionStyle';

/** With an `icon` the label is only spoken. */
export type Segment<Value> = { value: Value; label: string; icon?: GlyphName };

type Props<Value> = {
  options: readonly Segment<Value>[];
  value: Value;
  /** Also called for the segment that is already chosen. */
  onChange: (value: Value) => void;
  /** Width of one segment in design units. Unless given, all of them together are 530 wide. */
  cellWidth?: number;
  height?: number;
  radius?: number;
  /** A mint highlight, on a track that stands out from a card. */
  accent?: boolean;
  /** A line around the track, for one that stands alone on a page. */
  outlined?: boolean;
  duration?: number;
  style?: StyleProp<ViewStyle>;
};

const RIM = 2;

/** A few tabs on a track, and a highlight that slides to the chosen one. */
export function SegmentedSwitch<Value>(props: Props<Value>) {
  const { options, value, onChange, cellWidth = 530 / options.length, height = 64, radius = 20, accent, duration = 200, style } = props;
  const styles = useStyles();
  const { theme, size } = useTheme();
  const glide = useTransitionStyle(duration);
  const index = options.findIndex((option) => option.value === value);
  const width = size(cellWidth);
  const highlight = { width: width - 2 * size(RIM), borderRadius: size(radius - RIM), transform: [{ translateX: index * width }] };
  const chosenColor = accent ? theme.btnFontColor : theme.textDefault;
  const reach = size(Math.max(0, 88 - height) / 2);
  return (
    <View role="tablist" style={[styles.track, accent && styles.accentTrack, { height: size(height), borderRadius: size(radius) }, style]}>
      {props.outlined ? <View style={[styles.outline, { borderRadius: size(radius) }]} /> : null}
      {index >= 0 ? <MotionView style={[styles.highlight, accent && styles.accent, highlight, glide]} /> : null}
      {options.map((option, each) => {
        const color = each === index ? chosenColor : theme.title;
        return (
          <Press
            key={each}
            role="tab"
            aria-label={option.label}
            aria-selected={each === index}
            hitSlop={{ top: reach, bottom: reach }}
            style={[styles.cell, { width }]}
            onPress={() => onChange(option.value)}
          >
            {option.icon ? (
              <AppIcon name={option.icon} size={size(40)} color={color} />
            ) : (
              <FittingText style={[styles.label, each === index && styles.chosen, { color }]}>{option.label}</FittingText>
            )}
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  track: { alignSelf: 'center', flexDirection: 'row', backgroundColor: theme.sceneListBoxBgColor },
  outline: { position: 'absolute', inset: 0, borderWidth: size(1), borderColor: theme.segmentRim },
  accentTrack: { backgroundColor: theme.timeSelectTypeBgColor },
  highlight: {
    position: 'absolute',
    top: size(RIM),
    bottom: size(RIM),
    left: size(RIM),
    backgroundColor: theme.sceneListMoveBgColor,
    boxShadow: theme.cardShadow,
  },
  accent: { backgroundColor: theme.logo },
  cell: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: size(10) },
  label: { maxWidth: '100%', fontSize: size(28) },
  chosen: { fontWeight: '500' },
}));
