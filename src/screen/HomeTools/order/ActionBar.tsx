import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon, type GlyphName } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { HorizontalScroll } from '#/platform/HorizontalScroll';
import { makeStyles, useTheme } from '#/theme/theme';
import { SlideInPanel } from './SlideInPanel';

export type BarAction = { label: string; glyph: GlyphName; run: () => unknown };

/** About the width of a letter of a label, in design units. */
const LETTER = 14;

/** A button is wide enough for its label's longest word, which would otherwise break in the middle. */
function widthFor(label: string) {
  const longest = Math.max(...label.split(' ').map((word) => word.length));
  return Math.min(230, Math.max(120, longest * LETTER));
}

/** What can be done with the ticked cards. Without any action it asks to tick some. */
export function ActionBar({ actions, onAction }: { actions: readonly BarAction[]; onAction: (action: BarAction) => void }) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  return (
    <SlideInPanel edge="bottom">
      {actions.length === 0 ? (
        <View style={[styles.bar, styles.prompt]}>
          <AppIcon name="scene_notice" size={size(32)} color={theme.listTextSub} />
          <Text style={styles.promptText}>{t('please_select')}</Text>
        </View>
      ) : (
        <HorizontalScroll
          role="toolbar"
          showsHorizontalScrollIndicator
          persistentScrollbar
          style={styles.bar}
          contentContainerStyle={styles.row}
        >
          {actions.map((action) => (
            <Press
              key={action.glyph}
              aria-label={action.label}
              style={[styles.button, { width: size(widthFor(action.label)), maxWidth: size(Math.max(168, widthFor(action.label))) }]}
              onPress={() => onAction(action)}
            >
              <View style={styles.square}>
                <AppIcon name={action.glyph} size={size(40)} color={theme.textDefault} />
              </View>
              <Text numberOfLines={2} style={styles.label}>
                {action.label}
              </Text>
            </Press>
          ))}
        </HorizontalScroll>
      )}
    </SlideInPanel>
  );
}

const useStyles = makeStyles((theme, size) => ({
  bar: { height: size(166), flexGrow: 0 },
  prompt: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: size(12) },
  promptText: { fontSize: size(28), color: theme.listTextSub },
  row: { flexGrow: 1, paddingHorizontal: size(18), gap: size(10) },
  button: { flexGrow: 1, paddingTop: size(24), alignItems: 'center', gap: size(12) },
  square: {
    width: size(60),
    height: size(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size(18),
    backgroundColor: theme.dragSortOperate,
  },
  label: { textAlign: 'center', fontSize: size(24), lineHeight: size(28), color: theme.textDefault },
}));
